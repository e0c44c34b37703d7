/*
 * Turns a country code into what a form shows: a picture if there is one, else words. The popup's
 * flag buttons use the same NameOf, so both places name a flag alike.
 */
#include "game/view/common/language/FlagView.h"

#include <algorithm>

#include "game/config/DeliveryCountryConfig.h"
#include "game/config/guild/GuildDefine.h"
#include "game/model/mst/CountryCodeMstModel.h"

namespace Varek::View::Common {

std::string FlagView::NameOf(int code) {
  using Model::Mst::CountryCodeMstModelRepository;
  constexpr int noCountry = 0;
  if (code == noCountry) return LocalizationManager::Localize(Config::TextKeyOf(Config::eCountryArea::UNKNOWN));
  // Of the game's own flags only the table knows the names.
  if (std::ranges::count(CountryCodeMstModelRepository::GetOriginalNumericCodeList(), code))
    return CountryCodeMstModelRepository::GetBy(&Data::Mst::CountryCodeMstRecord::numericCode, code)->EnglishName;
  return Config::DeliveryCountryConfig::GetLocalizedCountryName(CountryCode{code});
}

void FlagView::Show(int code, const SpritePtr& flag) {
  // A negative code hides even a picture that was passed in: -1 gives the unspecified text, while
  // 0 without a picture gives the text of the UNKNOWN area.
  const bool hasPicture = code >= 0 && flag;
  flagImage->SetSprite(hasPicture ? flag : nullptr);
  flagImage->GetObject().SetActive(hasPicture);
  flagText->SetText(hasPicture ? "" : code < 0 ? GuildDefine::unspecifiedText() : NameOf(code));
}

}  // namespace Varek::View::Common
