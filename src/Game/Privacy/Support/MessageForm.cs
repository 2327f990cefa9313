namespace Pexlor;

/// <summary>A form that is sent under the sync overlay. Neither a failure nor a form that is closed by mistake costs any typing, as long as the game runs.</summary>
public abstract class MessageForm : Component
{
    protected const string Card = "MainContent/Card/";

    protected abstract TextField Message { get; }

    private static Dictionary<string, string> Drafts => DataBaseManager.Instance.MessageDrafts;

    protected override void Start() => Message.Value = Drafts.GetValueOrDefault(Node.Name, "");

    protected void KeepDraft() => Drafts[Node.Name] = Message.Value;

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
                Drafts.Remove(Node.Name);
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
