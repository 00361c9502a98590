/*
 * Grades log lines; LogFile picks each line's letter by it and flushes after a new Error.
 */
namespace Ink;

public enum LogLevel { Info, Warning, Error }
