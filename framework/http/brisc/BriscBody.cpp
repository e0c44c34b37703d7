#include "framework/http/brisc/BriscBody.h"

#include "engine/core/Log.h"
#include "framework/common/DefaultContainer.h"
#include "framework/config/Deployment.h"
#include "framework/crypto/BasicCrypto.h"
#include "framework/crypto/Hash.h"
#include "framework/http/IMsgPackConfig.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "framework/http/util/ActionTime.h"

namespace Korvo {

std::string MsgPackDefaultConfig::GetCryptKey() const { return Deployment::Current().cryptKey; }

BriscReqContainer<> BriscReqContainer<>::ForPlayer() {
  const auto orNone = [](const std::string& text) { return text.empty() ? std::nullopt : std::optional(text); };
  BriscReqContainer container;
  container.uuid = orNone(BriscUserInfo::uuid);
  container.userId = BriscUserInfo::userId;
  container.sessionId = orNone(BriscUserInfo::sessionId);
  container.actionToken = orNone(BriscUserInfo::actionToken);
  container.actionTime = ActionTime::GetTime();
  return container;
}

std::string BriscResError::Message() const { return reason.starts_with("Server") ? localizeServer(reason) : reason; }

std::string BriscResContainer<>::ToString(std::string_view payload) const {
  std::string text = ctag;
  const auto line = [&](std::string_view more) { text.append(text.empty() || more.empty() ? "" : "\n").append(more); };
  line(payload);
  for (auto& error : errors) line("[error] " + error.ToString());
  return text;
}

static std::string BodyKey() {
  return Hash::HashString(DefaultContainer::Resolve<IMsgPackConfig>()->GetCryptKey(), 16);
}

std::string BriscBody::Encipher(std::string_view packed) { return BasicCrypto::Encrypt(BodyKey(), packed); }

std::optional<std::string> BriscBody::Decipher(std::string_view body, std::string& error) {
  auto packed = BasicCrypto::Decrypt(BodyKey(), body);
  if (!packed) error = "The body is damaged or was enciphered with another key";
  return packed;
}

void BriscBody::LogAnswer(std::string_view packed, std::string_view url) {
  if (!Log::IsOn()) return;
  if (const auto json = PackToJson(packed)) {
    Log::Debug("[Brisc res] {}\n{}", url, ToLogText(*json));
  } else {
    Log::Warning("[Brisc res] Failed to dump content from {}: {}", url, "not one MessagePack value");
  }
}

}  // namespace Korvo
