#pragma once
#include "engine/data/PlayersText.h"
#include "framework/http/brisc/BriscUserInfo.h"

namespace Korvo {

ENUM(OsType, None = 0, iOS = 1, Android = 2, Windows = 3, Other = 99)
ENUM(StoreType, Unknown = 0, Apple = 1, Google = 2, Amazon = 3, Kddi = 4, Steam = 5, Shift = 6, DMM = 7, None = 99)

// The login to the game's server, with the facts of the device; also what the partner's authorization is told.
struct LoginReq {
  std::string appVersion;
  std::optional<std::string> urlParam;  // never set
  std::string deviceModel;
  OsType osType{};
  std::string osVersion;
  StoreType storeType{};
  int graphicsDeviceId{};
  int graphicsDeviceVendorId{};
  int processorCount{};
  std::string processorType;
  int supportedRenderTargetCount{};
  bool supports3DTextures{};
  bool supportsAccelerometer{};
  bool supportsComputeShaders{};
  bool supportsGyroscope{};
  bool supportsImageEffects{};
  bool supportsInstancing{};
  bool supportsLocationService{};
  bool supportsRenderTextures{};
  bool supportsRenderToCubemap{};
  bool supportsShadows{};
  bool supportsSparseTextures{};
  int supportsStencil{};
  bool supportsVibration{};
  std::optional<std::string> uuid;  // never set: the envelope has it
  int xuid{};
  std::string locale;
  int numericCountryCode{};

  static LoginReq Create();    // of this device and its player
  std::string ToJson() const;  // enumerations are numbers

  RECORD(LoginReq, appVersion, urlParam, deviceModel, osType, osVersion, storeType, graphicsDeviceId,
         graphicsDeviceVendorId, processorCount, processorType, supportedRenderTargetCount, supports3DTextures,
         supportsAccelerometer, supportsComputeShaders, supportsGyroscope, supportsImageEffects, supportsInstancing,
         supportsLocationService, supportsRenderTextures, supportsRenderToCubemap, supportsShadows,
         supportsSparseTextures, supportsStencil, supportsVibration, uuid, xuid, locale, numericCountryCode)
};

struct LoginRes {
  std::string sessionId;
  uint32_t userId{};
  EUserStatus status{};
  BanType banType{};
  std::string contentsBlocker;  // the switches of the contents as JSON; empty: as they come with the client
  std::string token;
  int refreshSpan{};
  int ngsmResponseCode{};
  std::string banExpireTime;
  int banReason{};
  uint32_t playerId{};
  PlayersText name;

  RECORD(LoginRes, sessionId, userId, status, banType, contentsBlocker, token, refreshSpan, ngsmResponseCode,
         banExpireTime, banReason, playerId, name)
};

}  // namespace Korvo
