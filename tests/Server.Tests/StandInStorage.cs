/*
 * Passes each call on to the storage server with its method, raw URL, headers and body, and hands
 * back the status, the body and a few headers. A listing asked for with encoding-type=url has its
 * keys rewritten on the way. The body is read whole first, and its old length is not copied, as
 * rewriting changes it.
 */
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Pexlor.Server.Tests;

/// <summary>Stands before the local storage server, which lists names as they are, and writes them as the hosted one does when it is asked to.</summary>
internal sealed class StandInStorage(string storage) : StandIn
{
    protected override async Task Answer(HttpListenerContext call)
    {
        var (request, response) = (call.Request, call.Response);
        using var message = new HttpRequestMessage(new(request.HttpMethod), storage + request.RawUrl) { Content = request.HasEntityBody ? new StreamContent(request.InputStream) : null };
        // Headers such as Content-Type are refused by the message and go on its content, if there
        // is one.
        foreach (var name in request.Headers.AllKeys.OfType<string>().Where(name => name != "Expect"))
        {
            // The host too, for it is signed.
            _ = message.Headers.TryAddWithoutValidation(name, request.Headers[name]) || message.Content?.Headers.TryAddWithoutValidation(name, request.Headers[name]) == true;
        }

        using var answer = await Web.SendAsync(message);
        var body = await answer.Content.ReadAsByteArrayAsync();
        if (request.QueryString["encoding-type"] == "url")
        {
            // XML escapes are undone first, or they would be encoded as part of the name: the key
            // a&b c ends as a%26b+c.
            var list = Regex.Replace(Encoding.UTF8.GetString(body), "(?<=<Key>).*?(?=</Key>)", key => WebUtility.UrlEncode(WebUtility.HtmlDecode(key.Value)), RegexOptions.Singleline);
            body = Encoding.UTF8.GetBytes(list.Replace("<MaxKeys>", "<EncodingType>url</EncodingType><MaxKeys>"));
        }

        response.StatusCode = (int)answer.StatusCode;
        foreach (var (name, values) in answer.Headers.Concat(answer.Content.Headers).Where(header => header.Key is "ETag" or "Last-Modified" or "Content-Type" || header.Key.StartsWith("x-amz", StringComparison.OrdinalIgnoreCase)))
        {
            response.Headers[name] = string.Join(',', values);
        }

        if (request.HttpMethod == "HEAD")
        {
            // An answer to HEAD has no body but still tells the object's length.
            response.ContentLength64 = answer.Content.Headers.ContentLength ?? 0;
            response.Close();
        }
        else
        {
            response.Close(body, willBlock: true);
        }
    }
}
