#pragma once
#include <cstddef>
#include <optional>
#include <string>
#include <string_view>

// Texts for bytes, digests, ciphers and compression. Bytes are a std::string throughout; what can't be read is none.
namespace Engine {

std::string ToBase64(std::string_view bytes);
std::optional<std::string> FromBase64(std::string_view text);
std::string ToHexadecimal(std::string_view bytes);  // lower case

std::string Md5(std::string_view bytes);
std::string Sha1(std::string_view bytes);
std::string Sha256(std::string_view bytes);
std::string HmacSha256(std::string_view key, std::string_view bytes);

std::string RandomBytes(size_t count);  // fit for keys

// AES-128 in CBC mode with PKCS#7 padding. Keys and initialisation vectors have 16 bytes, anything else throws
// std::invalid_argument.
std::string AesEncrypt(std::string_view key, std::string_view iv, std::string_view bytes);
std::optional<std::string> AesDecrypt(std::string_view key, std::string_view iv, std::string_view bytes);

// zlib streams. What would grow past the limit is refused.
std::string Deflate(std::string_view bytes);
std::optional<std::string> Inflate(std::string_view bytes, size_t limit = size_t{64} << 20);

}  // namespace Engine
