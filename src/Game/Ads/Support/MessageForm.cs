namespace Pexlor;

/// <summary>A form that is sent under the sync overlay. It closes only once its message stands, so a failure costs no typing.</summary>
public abstract class MessageForm : Component
{
    protected const string Card = "MainContent/Card/";

    protected void Send(Action<Action<DataBaseManager.RequestStatus>> insert)
    {
        var cloud = DataBaseManager.Instance;
        Input.Focus = null;
        if (ConnectionLost.OpenIfOffline())
        {
            return;
        }

        cloud.EnableCommonSync();
        insert(status =>
        {
            cloud.DisableCommonSync();
            if (status == DataBaseManager.RequestStatus.Success)
            {
                StackManager.Instance.Close(Node);
                Toast.Show(cloud.Settings.IsHosted ? "txt_messageSent" : "txt_messageKept");
            }
            else
            {
                ConnectionLost.Open();
            }
        });
    }
}
