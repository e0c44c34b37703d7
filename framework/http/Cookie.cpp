/*
 * Keeps cookies in one list in memory for the life of the process. SetCookie parses an answer's
 * header into that list, and GetCookieHeader picks those that fit an address; AddCookieSupport
 * ties both to a connection. The list has no lock, so its users have to share a thread.
 */
#include "framework/http/Cookie.h"

#include <curl/curl.h>

#include <span>

#include "engine/core/Log.h"
#include "engine/data/DateTime.h"
#include "engine/data/Text.h"

namespace Korvo {
namespace {

// For a request, isSecure tells that it uses https; for a stored cookie, that it demands https.
struct Address {
  std::string host, path;
  bool isSecure{};
};

struct StoredCookie {
  Address address;
  std::string name, value;
  std::optional<int64_t> end;  // in seconds of Unix time
};

std::vector<StoredCookie>& Store() {
  static auto& cookies = *new std::vector<StoredCookie>;
  return cookies;
}

int64_t Now() { return DateTime::UtcNow().ToUnixSeconds(); }

Address AddressOf(const std::string& url) {
  const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> parsed(curl_url(), curl_url_cleanup);
  // A text that is no full URL, such as one without a scheme, gives an empty host, which no stored
  // cookie has.
  if (curl_url_set(parsed.get(), CURLUPART_URL, url.c_str(), 0) != CURLUE_OK) return {};
  const auto part = [&](CURLUPart which) {
    char* text = nullptr;
    curl_url_get(parsed.get(), which, &text, 0);
    const std::string copy = text ? text : "";
    curl_free(text);
    return copy;
  };
  return {ToLower(part(CURLUPART_HOST)), part(CURLUPART_PATH), part(CURLUPART_SCHEME) == "https"};
}

bool IsWithin(std::string_view path, std::string_view folder) {
  // The folder "/shop" holds "/shop" and "/shop/cart" but not "/shopping". The index is valid
  // because a path that starts with the folder and differs from it is longer.
  return path.starts_with(folder) && (path == folder || folder.ends_with('/') || path[folder.size()] == '/');
}

std::pair<std::string, std::string> NameAndValue(std::string_view text) {
  // Only the first sign splits: "a=b=c" gives "a" and "b=c". Without one the whole text is the
  // name, and the second min keeps substr from throwing.
  const size_t sign = std::min(text.find('='), text.size());
  return {std::string(Trim(text.substr(0, sign))), std::string(Trim(text.substr(std::min(sign + 1, text.size()))))};
}

void ReadAttributes(std::span<const std::string> attributes, StoredCookie& cookie) {
  std::optional<int> maxAge;
  for (const std::string& attribute : attributes) {
    const auto [written, value] = NameAndValue(attribute);
    const std::string name = ToLower(written);
    if (name == "secure") cookie.address.isSecure = true;
    if (name == "path" && value.starts_with('/')) cookie.address.path = value;
    if (name == "max-age") maxAge = ParseInt(value);
    if (name != "expires") continue;
    if (const int64_t end = curl_getdate(value.c_str(), nullptr); end != -1) cookie.end = end;
  }
  // Applied after the loop, so max-age wins over expires in whichever order they come. Zero gives
  // an end that has already passed, and the next GetCookieHeader drops the cookie.
  if (maxAge) cookie.end = Now() + *maxAge;
}

}  // namespace

void Cookie::SetCookie(const std::string& url, const std::string& header) {
  const Address from = AddressOf(url);
  const std::vector<std::string> parts = Split(header, ";");
  if (from.host.empty() || parts.empty() || parts[0].find('=') == std::string::npos) return;
  // The default path is the folder of the address: "/shop/cart" gives "/shop", and "/login" gives
  // "/".
  StoredCookie cookie{.address = {from.host, from.path.substr(0, std::max<size_t>(from.path.rfind('/'), 1))}};
  std::tie(cookie.name, cookie.value) = NameAndValue(parts[0]);
  ReadAttributes(std::span(parts).subspan(1), cookie);
  // Runs after the attributes are read, since they can change the path. The same name under
  // another path stays beside it.
  std::erase_if(Store(), [&](const StoredCookie& old) {
    return old.name == cookie.name && old.address.host == from.host && old.address.path == cookie.address.path;
  });
  Store().push_back(std::move(cookie));
}

std::string Cookie::GetCookieHeader(const std::string& url) {
  // Cookies without an end are kept until the process ends.
  std::erase_if(Store(), [](const StoredCookie& cookie) { return cookie.end && *cookie.end <= Now(); });
  const Address to = AddressOf(url);
  std::string header;
  for (const auto& [address, name, value, end] : Store())
    if (address.host == to.host && IsWithin(to.path, address.path) && (to.isSecure || !address.isSecure))
      header += (header.empty() ? "" : "; ") + name + "=" + value;
  return header;
}

// Call it before Start. The header is composed here, so a restarted connection sends the same
// cookies again.
void Cookie::AddCookieSupport(Connection& connection) {
  if (const std::string header = GetCookieHeader(connection.Url); !header.empty())
    connection.AddHeader("Cookie", header);
  connection.OnFinish.Add([](WWW& request) {
    const WebHeaders& headers = request.ResponseHeaders();
    if (const auto found = headers.find("SET-COOKIE"); found != headers.end()) SetCookie(request.Url(), found->second);
  });
}

void PHPSession::AddSessionIdSupport(Connection& connection) {
  if (SessionId.empty()) return;
  Log::Debug("Connection SessionID = {}", "***");  // who has it is the player
  // Writes the same field as AddCookieSupport, and AddHeader replaces it, so on one connection the
  // later call wins.
  connection.AddHeader("Cookie", "PHPSESSID=" + SessionId + ";");
}

}  // namespace Korvo
