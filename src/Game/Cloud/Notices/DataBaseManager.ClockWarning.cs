namespace Pexlor;

// The older names for what ClockWarning knows.
public sealed partial class DataBaseManager
{
    public ClockWarning ClockWarning { get; } = new();

    public string exceptionFromDateDiff { get => ClockWarning.LastFailure; set => ClockWarning.LastFailure = value; }

    public bool exceptionPopupManage { get => ClockWarning.IsToldAtHome; set => ClockWarning.IsToldAtHome = value; }

    public bool isExceptionGenerateOnetime { get => ClockWarning.IsToldOfDownload; set => ClockWarning.IsToldOfDownload = value; }

    public bool isDateTimeInAccurateClose { get => ClockWarning.IsClosed; set => ClockWarning.IsClosed = value; }
}
