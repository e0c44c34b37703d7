#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// A regular expression that knows Unicode: "\s" and "\d" cover the white space and digits of all languages, "\u4E00" is
// a character. A search that takes too many steps ends without a match, and is logged. Safe from any thread once made.
class Regex {
 public:
  struct Match {
    std::string_view text;                 // of the text that was searched, as are the groups
    size_t start;                          // in bytes
    std::vector<std::string_view> groups;  // without data where the group took no part
  };

  explicit Regex(std::string_view pattern);  // throws std::invalid_argument for a wrong pattern

  // Anywhere in the text. Whoever refuses what matches wants true for a search that was given up.
  bool IsMatch(std::string_view text, bool whenGivenUp = false) const;
  std::vector<Match> Matches(std::string_view text) const { return Search(text, SIZE_MAX); }
  std::string Replace(std::string_view text, std::string_view with) const;  // "$1" is the first group, "$$" a "$"
  std::vector<std::string> Split(std::string_view text) const;              // groups become pieces of their own

 private:
  std::vector<Match> Search(std::string_view text, size_t most, bool* isGivenUp = nullptr) const;
  std::shared_ptr<void> code;
};

}  // namespace Engine
