/*
 * Fits the framework's connection, packing, CDN, crypto and file settings to this game by
 * overriding its config classes. Keys and salts come from the current deployment when asked for.
 * Only LoginCryptoConfig keeps something between calls, the derived login key; the other classes
 * add no fields. Getters that need the loaded config or a hash have their bodies in
 * ServerConfigs.cpp.
 */
#pragma once
#include <mutex>

#include "engine/core/Log.h"
#include "framework/akamai/STToken.h"
#include "framework/crypto/ICryptoConfig.h"
#include "framework/file/FileManagerConfig.h"
#include "framework/http/IConnectionConfig.h"
#include "framework/http/IMsgPackConfig.h"
#include "framework/http/brisc/IBriscConfig.h"
#include "game/config/AppUrl.h"

namespace Varek::Config {

// The two overrides treat a disabled config differently: the timeout goes back to the inherited
// default, the retries go to 0.
class ConnectionConfig : public ConnectionDefaultConfig {
 public:
  float GetRequestTimeout() override;
  int GetConnectMaxRetry() override;
};

class MsgPackConfig : public IMsgPackConfig {
 public:
  std::string GetCryptKey() const override { return Deployment::Current().cryptKey; }
  std::vector<std::string> GetSubjectNamespacesForTypemapGenerator() const override { return {"Korvo", "Varek"}; }
};

// Failed calls are never repeated behind the player's back.
class LuskoBriscConfig : public BriscDefaultConfig {
 public:
  using BriscDefaultConfig::BriscDefaultConfig;
  int GetPollingTimeout() override { return 0; }
  int GetMaxRetryCount() override { return 0; }
};

// The token for the CDN is requested from the game's own API, so the address is built through
// AppUrl like that of any API call.
class CdnConfig : public ISTTokenConfig {
 public:
  std::string CreateTokenUrl() override { return AppUrl::GetApiUrl("/api/akamai/create_token", false); }
};

// Safe from any thread.
class LoginCryptoConfig : public ICryptoConfig {
 public:
  HashAlgorithm GetHashAlgorithm(std::string secretKey) const override;
  std::string HashKey() const override { return Deployment::Current().hashKey; }
  std::string HashSalt() const override { return Deployment::Current().hashSalt; }
  std::string CryptoKey() const override;

 private:
  // Mutable, because the const CryptoKey() derives the key on first use. A once_flag can be
  // neither copied nor moved, and so neither can this config.
  mutable std::once_flag isDerived;
  // Empty until CryptoKey() has run. Read it only through that method, since call_once is what
  // makes the written key visible to other threads.
  mutable std::string cryptoKey;
};

class FileManagerConfig : public FileManagerDefaultConfig {
 public:
  // The answer depends neither on the device nor on whether external storage is mounted.
  bool GetAndroidUseForceInternalStorage() const override { return true; }
};

}  // namespace Varek::Config
