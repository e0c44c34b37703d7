/*
 * Runs PCRE2 patterns over UTF-8 texts. The constructor compiles the pattern once into a shared
 * pointer, and Search steps from match to match with a limit on the work. IsMatch asks Search for
 * a single match, while Replace and Split go through Matches and copy the text between the
 * matches. Groups are views into the searched text, which must outlive them.
 */
#include "engine/data/Regex.h"

// Must precede the header, where it selects the functions for 8-bit text.
#define PCRE2_CODE_UNIT_WIDTH 8
#include <pcre2.h>

#include <stdexcept>

#include "engine/core/Log.h"

namespace Engine {

// Enough for every text of the game, and an end within some milliseconds for a hostile one.
static constexpr uint32_t MostSteps = 1'000'000;

static std::string ErrorText(int error) {
  // Zeroed, so that it is a terminated text even if nothing is written.
  unsigned char text[256] = {};
  pcre2_get_error_message(error, text, sizeof text);
  return reinterpret_cast<char*>(text);
}

Regex::Regex(std::string_view pattern) {
  int error;
  size_t offset;
  std::unique_ptr<pcre2_compile_context, decltype(&pcre2_compile_context_free)> context(
      pcre2_compile_context_create(nullptr), pcre2_compile_context_free);
  // Only a line feed ends a line for "." and "$", whatever default the library was built with.
  pcre2_set_newline(context.get(), PCRE2_NEWLINE_LF);
  auto compiled =
      pcre2_compile(reinterpret_cast<const unsigned char*>(pattern.data()), pattern.size(),
                    PCRE2_UTF | PCRE2_UCP | PCRE2_MATCH_INVALID_UTF | PCRE2_ALT_BSUX, &error, &offset, context.get());
  if (!compiled) throw std::invalid_argument("Wrong pattern " + std::string(pattern) + ": " + ErrorText(error));
  code = std::shared_ptr<void>(compiled, [](void* made) { pcre2_code_free(static_cast<pcre2_code*>(made)); });
}

bool Regex::IsMatch(std::string_view text, bool whenGivenUp) const {
  bool isGivenUp = false;
  // A search that was given up has no answer, so the caller's choice stands in for it.
  return !Search(text, 1, &isGivenUp).empty() || (isGivenUp && whenGivenUp);
}

std::vector<Regex::Match> Regex::Search(std::string_view text, size_t most, bool* isGivenUp) const {
  auto compiled = static_cast<const pcre2_code*>(code.get());
  std::unique_ptr<pcre2_match_context, decltype(&pcre2_match_context_free)> context(pcre2_match_context_create(nullptr),
                                                                                    pcre2_match_context_free);
  // The limit holds for each pcre2_match call, not for the whole search.
  pcre2_set_match_limit(context.get(), MostSteps);
  std::unique_ptr<pcre2_match_data, decltype(&pcre2_match_data_free)> data(
      pcre2_match_data_create_from_pattern(compiled, nullptr), pcre2_match_data_free);

  std::vector<Match> matches;
  auto subject = reinterpret_cast<const unsigned char*>(text.data());
  const size_t* bounds = pcre2_get_ovector_pointer(data.get());
  // Set after an empty match, to try once more at the same place for one that is not empty. "a*"
  // in "baac" gives an empty match at 0, "aa" at 1, and empty ones at 3 and 4.
  uint32_t afterEmpty = 0;
  for (size_t at = 0; matches.size() < most;) {
    int count = pcre2_match(compiled, subject, text.size(), at, afterEmpty, data.get(), context.get());
    if (count == PCRE2_ERROR_NOMATCH && afterEmpty && at < text.size()) {
      // Behind an empty match nothing else began at that place: go on with the next character.
      do ++at;
      while (at < text.size() && (text[at] & 0xc0) == 0x80);
      afterEmpty = 0;
      continue;
    }
    if (count < 0) {
      if (count == PCRE2_ERROR_NOMATCH) break;
      Log::Warning("A text search was given up: {}", ErrorText(count));
      if (isGivenUp) *isGivenUp = true;
      break;
    }
    // A group that took no part becomes a view with a null pointer, by which Split tells it from
    // one that matched nothing.
    auto piece = [&](uint32_t i) {
      return bounds[2 * i] == PCRE2_UNSET ? std::string_view()
                                          : text.substr(bounds[2 * i], bounds[2 * i + 1] - bounds[2 * i]);
    };
    auto& match = matches.emplace_back(Match{piece(0), bounds[0], {}});
    // Runs over all groups of the pattern, so a group's index does not depend on which ones took
    // part.
    for (uint32_t i = 1; i < pcre2_get_ovector_count(data.get()); ++i) match.groups.push_back(piece(i));
    at = bounds[1];
    afterEmpty = match.text.empty() ? PCRE2_NOTEMPTY_ATSTART | PCRE2_ANCHORED : 0;
  }
  return matches;
}

std::string Regex::Replace(std::string_view text, std::string_view with) const {
  std::string result;
  size_t at = 0;
  for (auto& match : Matches(text)) {
    result.append(text.substr(at, match.start - at));
    for (size_t i = 0; i < with.size(); ++i) {
      // $0 is the whole match, $1 to $9 are groups and $$ is a dollar. Anything else stays as
      // written: with one group, "$1$$$2" gives the group, "$" and "$2".
      char next = with[i] == '$' && i + 1 < with.size() ? with[i + 1] : 0;
      size_t group = next - '0';
      if (next == '$' || next == '0' || (group >= 1 && group <= match.groups.size())) ++i;
      if (next == '0') {
        result += match.text;
      } else if (next != '$' && group >= 1 && group <= match.groups.size()) {
        result += match.groups[group - 1];
      } else {
        result += with[i];
      }
    }
    at = match.start + match.text.size();
  }
  return result.append(text.substr(at));
}

std::vector<std::string> Regex::Split(std::string_view text) const {
  std::vector<std::string> pieces;
  size_t at = 0;
  for (auto& match : Matches(text)) {
    pieces.emplace_back(text.substr(at, match.start - at));
    for (auto group : match.groups) {
      // Groups that took part stand between the pieces: "(,)|;" splits "a,b;c" into "a", ",", "b"
      // and "c".
      if (group.data()) pieces.emplace_back(group);
    }
    at = match.start + match.text.size();
  }
  // Added even when empty, so the result has at least one piece.
  pieces.emplace_back(text.substr(at));
  return pieces;
}

}  // namespace Engine
