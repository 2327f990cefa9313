namespace Pexlor;

public sealed partial class UserProfile
{
    public void SubmitUserQuery(string email, string queryType, string comment, Action<DataBaseManager.RequestStatus>? callback = null) =>
        DataBaseManager.Instance.InsertSupportData(email, comment, queryType, callback);
}
