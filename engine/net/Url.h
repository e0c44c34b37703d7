#pragma once
#include <string>
#include <string_view>
#include <vector>

// The parts of web addresses.
namespace Engine::Url {

// Names with their values, in the order in which they were first written.
class Query {
 public:
  using Pair = std::pair<std::string, std::string>;

  // Of the text behind the "?", decoded. A name without "=" has an empty value.
  static Query Parse(std::string_view text);

  void Set(const std::string& name, std::string value);
  const std::string* Find(std::string_view name) const;
  const std::vector<Pair>& Pairs() const { return pairs; }

 private:
  std::vector<Pair> pairs;
};

// What a link on the page at `base` means. Empty when that is no address.
std::string Resolve(const std::string& base, const std::string& link);
// Whether scheme, host and port are the same.
bool IsSameOrigin(const std::string& a, const std::string& b);
bool IsSameHost(const std::string& a, const std::string& b);

}  // namespace Engine::Url
