/*
 * Encodes, hashes, encrypts and compresses byte strings with OpenSSL and zlib. Digests and
 * ciphertext come back in a std::string as raw bytes and need ToHexadecimal or ToBase64 to become
 * text. Data that cannot be decoded gives an empty optional, while a key or vector of the wrong
 * length and a failing cipher library throw. The OpenSSL algorithms are fetched on first use and
 * kept in statics for later calls.
 */
#include "engine/data/Bytes.h"

#include <openssl/core_names.h>
#include <openssl/evp.h>
#include <openssl/params.h>
#include <openssl/rand.h>
#include <zlib.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

namespace Engine {

static const uint8_t* In(std::string_view bytes) { return reinterpret_cast<const uint8_t*>(bytes.data()); }
// The pointer holds until the string is resized, so Inflate asks for it anew in each round.
static uint8_t* Out(std::string& bytes) { return reinterpret_cast<uint8_t*>(bytes.data()); }

// Neither bad input nor a wrong call: the library itself refuses to work.
static void Require(bool isDone) {
  if (!isDone) throw std::runtime_error("The cipher library failed");
}

std::string ToBase64(std::string_view bytes) {
  std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // the encoder ends with a NUL
  // One byte makes 4 characters and four bytes make 8; cutting to the returned length drops the
  // NUL.
  text.resize(EVP_EncodeBlock(Out(text), In(bytes), static_cast<int>(bytes.size())));
  return text;
}

std::optional<std::string> FromBase64(std::string_view text) {
  // The decoder forgives white space around the text and misplaced padding; this does not.
  const size_t padding = text.ends_with("==") ? 2 : text.ends_with("=") ? 1 : 0;
  const bool isClean =
      text.size() % 4 == 0 && text.substr(0, text.size() - padding).find_first_of("= \t\r\n") == text.npos;
  std::string bytes(text.size() / 4 * 3, '\0');
  if (!isClean || EVP_DecodeBlock(Out(bytes), In(text), static_cast<int>(text.size())) < 0) return std::nullopt;
  // Padding decodes to zero bytes that the decoder counts: "TQ==" fills 3 bytes, of which 1
  // remains.
  bytes.resize(bytes.size() - padding);
  return bytes;
}

std::string ToHexadecimal(std::string_view bytes) {
  std::string text;
  // The loop variable is unsigned because a negative char would shift to a negative index.
  for (uint8_t byte : bytes) (text += "0123456789abcdef"[byte >> 4]) += "0123456789abcdef"[byte & 15];
  return text;
}

// OpenSSL looks an algorithm up by its name every time it is not given one that was fetched, which takes longer than
// the digest of a short text.
static std::string Digest(const EVP_MD* algorithm, std::string_view bytes) {
  std::string digest(EVP_MD_get_size(algorithm), '\0');
  Require(EVP_Digest(bytes.data(), bytes.size(), Out(digest), nullptr, algorithm, nullptr));
  return digest;
}

std::string Md5(std::string_view bytes) {
  static const EVP_MD* const algorithm = EVP_MD_fetch(nullptr, "MD5", nullptr);
  return Digest(algorithm, bytes);
}

std::string Sha1(std::string_view bytes) {
  static const EVP_MD* const algorithm = EVP_MD_fetch(nullptr, "SHA1", nullptr);
  return Digest(algorithm, bytes);
}

std::string Sha256(std::string_view bytes) {
  static const EVP_MD* const algorithm = EVP_MD_fetch(nullptr, "SHA256", nullptr);
  return Digest(algorithm, bytes);
}

std::string HmacSha256(std::string_view key, std::string_view bytes) {
  static EVP_MAC* const algorithm = EVP_MAC_fetch(nullptr, "HMAC", nullptr);
  const std::unique_ptr<EVP_MAC_CTX, decltype(&EVP_MAC_CTX_free)> context(EVP_MAC_CTX_new(algorithm), EVP_MAC_CTX_free);
  char digestName[] = "SHA256";
  // The parameter points to digestName without copying it, and a length of 0 has OpenSSL measure
  // the text.
  const OSSL_PARAM parameters[] = {OSSL_PARAM_construct_utf8_string(OSSL_MAC_PARAM_DIGEST, digestName, 0),
                                   OSSL_PARAM_construct_end()};
  static constexpr uint8_t noKey = 0;  // an empty key is one as well, but not a null pointer
  std::string digest(32, '\0');
  size_t size = 0;
  Require(EVP_MAC_init(context.get(), key.empty() ? &noKey : In(key), key.size(), parameters) &&
          EVP_MAC_update(context.get(), In(bytes), bytes.size()) &&
          EVP_MAC_final(context.get(), Out(digest), &size, digest.size()));
  return digest;
}

std::string RandomBytes(size_t count) {
  std::string bytes(count, '\0');
  // RAND_bytes can also fail with -1, which would pass as true, hence the comparison with 1.
  Require(RAND_bytes(Out(bytes), static_cast<int>(count)) == 1);
  return bytes;
}

static std::optional<std::string> Aes(bool isEncrypting, std::string_view key, std::string_view iv,
                                      std::string_view bytes) {
  static const EVP_CIPHER* const algorithm = EVP_CIPHER_fetch(nullptr, "AES-128-CBC", nullptr);
  if (key.size() != 16 || iv.size() != 16) throw std::invalid_argument("AES-128 takes a key and a vector of 16 bytes");
  const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                EVP_CIPHER_CTX_free);
  Require(EVP_CipherInit_ex2(context.get(), algorithm, In(key), In(iv), isEncrypting, nullptr));
  // Padding fills up the last block or adds a whole one: 5 bytes become 16, and 16 become 32.
  std::string result(bytes.size() + 16, '\0');
  int size = 0, last = 0;
  const bool isSound = EVP_CipherUpdate(context.get(), Out(result), &size, In(bytes), static_cast<int>(bytes.size())) &&
                       EVP_CipherFinal_ex(context.get(), Out(result) + size, &last);
  // When decrypting, a length that is no multiple of 16 or wrong padding ends up here.
  if (!isSound) return std::nullopt;
  result.resize(size + last);
  return result;
}

std::string AesEncrypt(std::string_view key, std::string_view iv, std::string_view bytes) {
  auto result = Aes(true, key, iv, bytes);
  Require(result.has_value());
  return *std::move(result);
}

std::optional<std::string> AesDecrypt(std::string_view key, std::string_view iv, std::string_view bytes) {
  return Aes(false, key, iv, bytes);
}

std::string Deflate(std::string_view bytes) {
  uLongf size = compressBound(bytes.size());
  std::string result(size, '\0');
  // compressBound gives the largest size the result can have; compress then sets size to what it
  // used.
  compress(Out(result), &size, In(bytes), bytes.size());
  result.resize(size);
  return result;
}

std::optional<std::string> Inflate(std::string_view bytes, size_t limit) {
  z_stream stream{};
  if (inflateInit(&stream) != Z_OK) return std::nullopt;
  // Declared after the stream, so that inflateEnd runs before the stream goes, on each return
  // below.
  const std::unique_ptr<z_stream, decltype(&inflateEnd)> end(&stream, inflateEnd);
  stream.next_in = const_cast<uint8_t*>(In(bytes));
  stream.avail_in = static_cast<uInt>(bytes.size());
  std::string result;
  int state = Z_OK;
  while (state == Z_OK) {
    const size_t done = result.size();
    if (done > limit) return std::nullopt;
    // A full buffer doubles, from 4096 to 8192 and so on. The limit is checked between rounds, so
    // with 5000 the second round may still write up to 8192 bytes; the next check or the one after
    // the loop then refuses them.
    result.resize(std::max<size_t>(done * 2, 4096));
    stream.next_out = Out(result) + done;
    stream.avail_out = static_cast<uInt>(result.size() - done);
    state = inflate(&stream, Z_NO_FLUSH);
    result.resize(result.size() - stream.avail_out);
  }
  // Input that breaks off ends the loop with Z_BUF_ERROR instead of Z_STREAM_END, and what was
  // unpacked so far is dropped.
  const bool isWhole = state == Z_STREAM_END && result.size() <= limit;
  return isWhole ? std::optional(std::move(result)) : std::nullopt;
}

}  // namespace Engine
