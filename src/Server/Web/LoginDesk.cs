namespace Pexlor.Server;

/// <summary>Decides who may have the keys of a player id. The pool itself would link a login to any id that is named.</summary>
internal sealed class LoginDesk(IIdentityPool pool)
{
    /// <summary>
    /// A token for an id that one of the secrets already opens, or that has no login yet. The other secrets open it from then on.
    /// Null for an id that is somebody else's.
    /// </summary>
    public async Task<string?> Admit(string id, byte[][] secrets)
    {
        // The pool knows a secret by its hash alone.
        var logins = secrets.Select(secret => RequestSigner.Hash(secret)).ToArray();
        var ids = await Task.WhenAll(logins.Select(pool.IdOf));
        if (ids.Any(other => other is not null && other != id) || (!ids.Contains(id) && await pool.HasLogins(id)))
        {
            return null;
        }

        var proven = Math.Max(0, Array.IndexOf(ids, id));
        var token = await pool.TokenFor(id, logins[proven]);
        foreach (var further in logins.Where((_, i) => i != proven && ids[i] is null))
        {
            await pool.TokenFor(id, further);
        }

        return token;
    }
}
