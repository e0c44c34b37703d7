/*
 * Builds URLs as plain text. Join and the longer Create put two path parts together through the
 * same helper and then add a query. Join takes the query as ready text and doesn't escape it,
 * while Create escapes keys and values itself.
 */
#include "framework/http/util/UrlString.h"

#include <stdexcept>

namespace Korvo::UrlString {

namespace {

std::string_view WithoutSlashes(std::string_view text) {
  while (text.ends_with('/')) text.remove_suffix(1);
  return text;
}

std::string JoinPath(std::string_view base, std::string_view relative) {
  if (base.empty() && relative.empty()) throw std::invalid_argument("either baseString or relString should be set");
  std::string url(base);
  // With one part empty the other is returned as it is, without an added slash.
  if (base.empty() || relative.empty()) return url.append(relative);
  if (base.ends_with('/') && relative.starts_with('/')) {
    // Both sides bring a slash, so the base gives up all of its own: "a//" and "/b" make "a/b".
    url = WithoutSlashes(base);
  } else if (!base.ends_with('/') && !relative.starts_with('/')) {
    url += '/';
  }
  return url.append(relative);
}

}  // namespace

std::string Join(std::string_view base, std::string_view relative, std::string_view parameters) {
  std::string url = JoinPath(base, relative);
  if (parameters.empty()) return url;
  const bool hasQuery = url.find('?') != url.npos;
  const char seam = hasQuery ? '&' : '?';
  // For "?&" alone no other character is found, and the clamp to the size gives an empty text
  // where substr would throw.
  const auto bare = parameters.substr(std::min(parameters.find_first_not_of("?&"), parameters.size()));
  if (url.ends_with('?')) return url.append(parameters.starts_with('?') ? bare : parameters);
  if (hasQuery && url.ends_with('&')) return url.append(bare);
  if (parameters.starts_with(seam)) return url.append(parameters);
  // A leading mark that doesn't fit is replaced by the seam: "a?y=2" with "?x=1" gives
  // "a?y=2&x=1".
  return (url += seam).append(bare);
}

std::string Create(std::string_view text, const Parameters& parameters) {
  if (text.empty()) throw std::invalid_argument("uriString should not be empty");
  std::string url(text);
  if (parameters.empty()) return url;
  if (url.find('?') == url.npos) {
    url += '?';
  } else if (!url.ends_with('?') && !url.ends_with('&')) {
    url += '&';
  }
  // The first pair needs no '&', as its separator is already at the end of the URL.
  bool isFirst = true;
  for (const auto& [key, value] : parameters) {
    if (!isFirst) url += '&';
    isFirst = false;
    // A parameter without a value is still written, as "key=".
    url += Escape(key) + '=' + Escape(value.value_or(""));
  }
  return url;
}

std::string Create(std::string_view base, std::string_view relative, const Parameters& parameters) {
  return Create(JoinPath(base, relative), parameters);
}

std::string Escape(std::string_view text) {
  static constexpr char digits[] = "0123456789ABCDEF";
  std::string escaped;
  for (const char c : text) {
    // A plain char may be negative, and shifting it would index outside the digits. Byte by byte,
    // "é" in UTF-8 gives "%C3%A9".
    const auto byte = static_cast<unsigned char>(c);
    const bool isPlain = (byte >= '0' && byte <= '9') || (byte >= 'A' && byte <= 'Z') || (byte >= 'a' && byte <= 'z') ||
                         std::string_view("-_.~").find(c) != std::string_view::npos;
    if (isPlain) {
      escaped += c;
    } else {
      (escaped += '%').append({digits[byte >> 4], digits[byte & 15]});
    }
  }
  return escaped;
}

}  // namespace Korvo::UrlString
