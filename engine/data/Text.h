#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Texts are UTF-8. Their lengths and positions, wherever the game or a server counts them, are in UTF-16 units: a
// character outside the basic plane, such as most emoji, counts as two. Whatever would cut it in half leaves it out.
namespace Engine {

int Utf16Length(std::string_view text);
std::string Substring(std::string_view text, int start, int length = -1);  // what lies outside the text is left out

// Bytes that are no UTF-8, and halves of pairs, become U+FFFD.
std::u16string ToUtf16(std::string_view text);
std::string FromUtf16(std::u16string_view text);
std::u32string ToCodePoints(std::string_view text);
void AppendUtf8(std::string& text, char32_t character);

std::string Replace(std::string_view text, std::string_view what, std::string_view with);
enum class Pieces { All, NotEmpty };
std::vector<std::string> Split(std::string_view text, std::string_view separator, Pieces pieces = Pieces::All);
std::string Join(const std::vector<std::string>& pieces, std::string_view separator);

// By Unicode, the same in every language. White space includes U+3000, U+00A0 and U+0085.
bool IsWhiteSpace(char32_t character);
bool IsBlank(std::string_view text);  // empty or white space only
std::string Trim(std::string_view text);
std::string ToUpper(std::string_view text);
std::string ToLower(std::string_view text);

// A whole decimal number with white space around it; none when it isn't one or doesn't fit.
std::optional<int> ParseInt(std::string_view text);
std::optional<int64_t> ParseInt64(std::string_view text);
std::optional<double> ParseDouble(std::string_view text);  // "1234.5", "-1e3"

}  // namespace Engine
