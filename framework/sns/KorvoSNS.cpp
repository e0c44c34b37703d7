/*
 * Builds addresses of social networks and hands them to Device::OpenUrl. Servers and pages come
 * mostly from the deployed SocialKitSettings, the language and the Facebook app id from the
 * ISNSConfig bound in the container. The senders return nothing, so callers don't learn whether
 * the player really shared.
 */
#include "framework/sns/KorvoSNS.h"

#include "engine/device/Device.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/util/UrlString.h"
#include "framework/sns/ISNSConfig.h"
#include "partner/social_kit/SocialKitSettings.h"

namespace Korvo {

static const std::string& Deployed(const char* key) {
  // A reference into the settings, which GetMakersPage and GetFacebookServer pass on to their
  // callers; it is valid only as long as that entry stays.
  return HolvetGameLib::SocialKit::SocialKitSettings::Deployed()[key].Text();
}

void KorvoSNS::SendLineMessage(const std::string& msg) {
  // The message is the whole query, without a parameter name, so it is escaped here by itself.
  Device::OpenUrl(Deployed("lineServer") + LINE_ADDRESS + "?" + UrlString::Escape(msg));
}

void KorvoSNS::SendTwitterMessage(const std::string& msg) {
  const std::string language = DefaultContainer::Resolve<ISNSConfig>()->GetTwitterLanguage();
  Device::OpenUrl(UrlString::Create(Deployed("twitterServer") + TWITTER_ADDRESS, {{"text", msg}, {"lang", language}}));
}

void KorvoSNS::ShareToFacebook(const std::string& linkParameter, const std::string& quote,
                               const std::string& redirectParameter) {
  const UrlString::Parameters parameters = {{"app_id", DefaultContainer::Resolve<ISNSConfig>()->GetFacebookAppId()},
                                            {"display", "popup"},
                                            {"href", linkParameter},
                                            {"quote", quote},
                                            {"redirect_uri", redirectParameter}};
  Device::OpenUrl(UrlString::Create(Deployed("facebookServer") + FACEBOOK_URL, parameters));
}

const std::string& KorvoSNS::GetMakersPage() { return Deployed("makersPage"); }
const std::string& KorvoSNS::GetFacebookServer() { return Deployed("facebookServer"); }

void KorvoSNS::OpenTwitterOfficialPage() { Device::OpenUrl(Deployment::Current().socialAccountPage); }

void KorvoSNS::OpenFacebookOfficialPage() {
  // The fb: address needs the Facebook app, which is looked up by its Android package name.
  // Without it the ordinary web page opens.
  Device::OpenUrl(IsAppInstalled("com.facebook.katana") ? "fb://page/" + Deployed("facebookPageId")
                                                        : Deployed("facebookPage"));
}

}  // namespace Korvo
