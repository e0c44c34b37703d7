/*
 * Keeps one check for the whole process behind a mutex and asks it about the SHA-1 digest of a
 * connection's peer certificate.
 */
#include "engine/net/Thumbprints.h"

#include <fmt/format.h>
#include <openssl/ssl.h>

#include <mutex>

namespace Engine {

namespace {

std::mutex checkMutex;
Thumbprints::Check& CurrentCheck() {
  static auto& check = *new Thumbprints::Check;
  return check;
}

std::string ThumbprintOf(const X509* certificate) {
  unsigned char digest[SHA_DIGEST_LENGTH];
  unsigned length = 0;
  std::string text;
  // Without a certificate the text stays empty, and the check is asked about that.
  if (certificate && X509_digest(certificate, EVP_sha1(), digest, &length))
    for (const unsigned char byte : digest) text += fmt::format("{:02X}", byte);
  return text;
}

}  // namespace

void Thumbprints::SetCheck(Check check) {
  std::lock_guard lock(checkMutex);
  CurrentCheck() = std::move(check);
}

bool Thumbprints::Accepts(const ssl_st* connection) {
  // Held while the check runs, so a check must not call SetCheck itself.
  std::lock_guard lock(checkMutex);
  return !CurrentCheck() || CurrentCheck()(ThumbprintOf(SSL_get0_peer_certificate(connection)));
}

}  // namespace Engine
