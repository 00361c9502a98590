/*
 * Pairs a guess with its similarity for the top_guesses lists.
 */
namespace 青砚山;

public sealed record 猜词排行项(string? guess, float similarity_percent);
