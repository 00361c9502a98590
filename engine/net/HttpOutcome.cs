namespace Ink;

/// <summary>How a request ended. An answer with a status of 400 or more is a protocol error whose body can still be read.</summary>
public enum HttpOutcome { Running, Success, ConnectionError, ProtocolError, DataError }
