/*
 * Shows the colosseum event from the server's configuration: period, title, rules, a link and a
 * picture. SetParams switches the view on and fills it, with fallbacks where there is no
 * configuration. The points come separately through SetGvgPointView.
 */
#include "game/view/gvg_event/top/GvgColosseumSpecialEventTopView.h"

#include "common/util/DateUtil.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/gvg/GvgAssetLoader.h"
#include "game/config/LoadedConfig.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/net/config/GetConfigRes.h"

namespace Varek::View::GvgEvent {

void GvgColosseumSpecialEventTopView::SetParams() {
  constexpr TextKey period{20958};
  const auto& config = LoadedConfig::Answer().gvgColosseumSpecialEventConfig;
  GetObject().SetActive(true);
  scheduleDateTimeText->SetText(config ? period(GetDate(config->startTime), GetDate(config->endTime)) : "");
  titleText->SetText(config ? config->titleStr : "");
  ruleText->SetText(config ? config->ruleStr : "");
  ruleButton->SetWebViewUrl(config ? Format(ScreenNames::announceBodyUrl, config->announceMstId, 1)
                                   : ScreenNames::announceUrl);
  const auto language = static_cast<size_t>(LocalizationManager::Language());
  // The language number is the index into the list; a language beyond its end leaves the title
  // picture as it was.
  if (language < titleSprites->size()) titleImage->SetSprite(SpriteSource::Find(titleSprites->at(language)));
  // The lines above handle a missing configuration themselves; the picture's names can only be
  // read from an existing one.
  if (!config) return;
  infoLoad.Start(
      this,
      GvgColosseumSPInfoAssetLoader::LoadColosseumSpInfoSprite(config->infoAssetBundleName, config->infoResourceName),
      infoImage);
}

std::string GvgColosseumSpecialEventTopView::GetDate(DateTime dateTime) {
  // Converted before anything is written, because the shift of hours can also change the day.
  const DateTime local = ServerTime::GetConvertTimeFromJst(dateTime);
  return local.ToString(DateUtil::GetDateFormat(LocalizationManager::Language())) + " " + local.ToString("HH:mm");
}

void GvgColosseumSpecialEventTopView::SetGvgPointView(uint64_t point) {
  // The points text is optional, so a layout without it simply ignores the points.
  if (pointText) pointText->SetText(ToStringExtand::ToStringWithComma(point));
}

}  // namespace Varek::View::GvgEvent
