using System.Reflection;
using Xunit.Sdk;

namespace Pexlor.BackEnd.Tests;

/// <summary>Runs a theory on the embedded store and, where the test servers have been started, on the hosted one.</summary>
public sealed class BothStoresAttribute : DataAttribute
{
    public override IEnumerable<object[]> GetData(MethodInfo testMethod) => StandInIdentity.Peers.Length > 0 ? [["embedded"], ["hosted"]] : [["embedded"]];
}
