/*
 * Resolves and compares web addresses and takes query texts apart. Addresses go through libcurl's
 * parser, with a fresh handle for each one that is compared. Queries are split first and decoded
 * afterwards, so that an encoded "&" or "=" stays part of its name or value.
 */
#include "engine/net/Url.h"

#include <curl/curl.h>

#include <algorithm>
#include <memory>

#include "engine/data/Text.h"

namespace Engine::Url {

namespace {

std::string Take(char* text) {
  const std::unique_ptr<char, decltype(&curl_free)> held(text, curl_free);
  return text ? text : "";
}

// Read by the library that makes the requests, so that both agree on where an address leads.
class Address {
 public:
  // A handle that already holds an address takes a relative link as seen from there; a fresh one
  // needs a whole address. Resolve relies on this by going to the base first.
  bool GoTo(const std::string& link) {
    return curl_url_set(handle.get(), CURLUPART_URL, link.c_str(), CURLU_ALLOW_SPACE) == CURLUE_OK;
  }
  std::string Part(CURLUPart part, unsigned flags = 0) const {
    char* text = nullptr;
    curl_url_get(handle.get(), part, &text, flags);
    return Take(text);
  }

 private:
  std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> handle{curl_url(), curl_url_cleanup};
};

std::string HostOf(const std::string& url) {
  Address address;
  return address.GoTo(url) ? ToLower(address.Part(CURLUPART_HOST)) : "";
}

std::string OriginOf(const std::string& url) {
  Address address;
  if (!address.GoTo(url)) return {};
  return ToLower(address.Part(CURLUPART_SCHEME) + "://" + address.Part(CURLUPART_HOST) + ":" +
                 address.Part(CURLUPART_PORT, CURLU_DEFAULT_PORT));
}

std::string Decode(std::string_view text) {
  // The plus signs go first, as "%2B" must come out as a real one: "a+b%2B" becomes "a b+".
  return Take(curl_easy_unescape(nullptr, Replace(text, "+", " ").c_str(), 0, nullptr));
}

}  // namespace

Query Query::Parse(std::string_view text) {
  Query query;
  for (const std::string& piece : Split(text, "&", Pieces::NotEmpty)) {
    const size_t equals = piece.find('=');
    query.Set(Decode(piece.substr(0, equals)), equals == piece.npos ? "" : Decode(piece.substr(equals + 1)));
  }
  return query;
}

void Query::Set(const std::string& name, std::string value) {
  // A repeated name keeps its first place and takes the last value: "a=1&b=2&a=3" gives a=3, b=2.
  const auto found = std::ranges::find(pairs, name, &Pair::first);
  (found == pairs.end() ? pairs.emplace_back(name, "") : *found).second = std::move(value);
}

const std::string* Query::Find(std::string_view name) const {
  const auto found = std::ranges::find(pairs, name, &Pair::first);
  // Points into the vector, so it holds only until Set adds another name.
  return found == pairs.end() ? nullptr : &found->second;
}

std::string Resolve(const std::string& base, const std::string& link) {
  Address address;
  return address.GoTo(base) && address.GoTo(link) ? Replace(address.Part(CURLUPART_URL), " ", "%20") : "";
}

bool IsSameOrigin(const std::string& a, const std::string& b) {
  const std::string origin = OriginOf(a);
  // Two addresses that cannot be read do not count as the same.
  return !origin.empty() && origin == OriginOf(b);
}

bool IsSameHost(const std::string& a, const std::string& b) {
  const std::string host = HostOf(a);
  return !host.empty() && host == HostOf(b);
}

}  // namespace Engine::Url
