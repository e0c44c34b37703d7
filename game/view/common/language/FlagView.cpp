#include "game/view/common/language/FlagView.h"

#include "game/config/DeliveryCountryConfig.h"
#include "game/config/guild/GuildDefine.h"

namespace Varek::View::Common {

std::string FlagView::NameOf(int code) {
  constexpr int noCountry = 0;
  return code == noCountry ? LocalizationManager::Localize(Config::TextKeyOf(Config::eCountryArea::UNKNOWN))
                           : Config::DeliveryCountryConfig::GetLocalizedCountryName(CountryCode{code});
}

void FlagView::Show(int code, const SpritePtr& flag) {
  const bool hasPicture = code >= 0 && flag;
  flagImage->SetSprite(hasPicture ? flag : nullptr);
  flagImage->GetObject().SetActive(hasPicture);
  flagText->SetText(hasPicture ? "" : code < 0 ? GuildDefine::unspecifiedText() : NameOf(code));
}

}  // namespace Varek::View::Common
