#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Korvo::UrlString {

// In the order in which they are written; a parameter without a value is written as "key=".
using Parameters = std::vector<std::pair<std::string, std::optional<std::string>>>;

// Puts exactly one "/" between the two parts, and the parameters (written already, with or without their first "?" or
// "&") behind them. Throws std::invalid_argument when both parts are empty.
std::string Join(std::string_view base, std::string_view relative, std::string_view encodedParameters = {});

// Escapes the parameters and puts them behind the address.
std::string Create(std::string_view url, const Parameters& parameters);
std::string Create(std::string_view base, std::string_view relative, const Parameters& parameters);

// Everything but letters, digits and "-_.~" becomes %XX.
std::string Escape(std::string_view text);

}  // namespace Korvo::UrlString
