using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;

/// <summary>A content host with one file, whose connection can be cut in the middle of it.</summary>
sealed class ContentHostStub : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly byte[] file;

    public ContentHostStub(byte[] file)
    {
        this.file = file;
        listener.Start();
        Task.Run(Serve);
    }

    public Uri Address => new($"http://{listener.LocalEndpoint}");

    /// <summary>After how many bytes the next answer is cut off.</summary>
    public int? CutAfter { get; set; }

    /// <summary>Where in the file each answer began.</summary>
    public List<int> Starts { get; } = [];

    public void Dispose() => listener.Stop();

    async Task Serve()
    {
        while (true)
        {
            using var line = await listener.AcceptTcpClientAsync();
            var stream = line.GetStream();
            using var reader = new StreamReader(stream, leaveOpen: true);
            var start = 0;
            while (await reader.ReadLineAsync() is { Length: > 0 } header)
                if (header.StartsWith("Range: bytes=")) start = int.Parse(header["Range: bytes=".Length..^1], CultureInfo.InvariantCulture);
            Starts.Add(start);
            var length = CutAfter ?? file.Length - start;
            var status = start == 0 ? "200 OK"
                : start < file.Length ? $"206 Partial Content\r\nContent-Range: bytes {start}-{file.Length - 1}/{file.Length}"
                : $"416 Range Not Satisfiable\r\nContent-Range: bytes */{file.Length}";
            CutAfter = null;
            try
            {
                await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {file.Length - start}\r\nConnection: close\r\n\r\n"));
                await stream.WriteAsync(file.AsMemory(start, length));
            }
            catch (IOException) { } // the client has hung up
        }
    }
}
