#include "game/view/gvg_out_battle/GvgMatchParts.h"

#include "common/util/DateUtil.h"
#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/global/LocalizationManager.h"

namespace Varek::View::GvgOutBattle {

using Data::GvgOutBattle::partySequenceType;

std::string GvgTimeSlot(DateTime start, DateTime end) {
  return start.ToString(LuskoCommon::DateUtil::GetFullDateFormat(LocalizationManager::Language())) + " " +
         start.ToString("HH:mm") + " ~ " + end.AddSeconds(1).ToString("HH:mm");
}

void GvgOutcomeView::Hide() {
  for (const auto& stamp : {gvgResultWinParts.Get(), gvgResultLoseParts.Get(), gvgResultDrawParts.Get()})
    stamp->SetActive(false);
}

void GvgPositionView::Show(int partySequence) {
  gvgScheduleFrontPositionIcon->SetActive(partySequence == static_cast<int>(partySequenceType::front));
  gvgScheduleBackPositionIcon->SetActive(partySequence == static_cast<int>(partySequenceType::back));
}

void GvgOpponentView::Show(int guildDataId, const std::string& guildName, int countryCode) {
  const bool exists = guildDataId > 0;
  gvgEnemyGuildButton->SetGuildDataId(guildDataId);
  gvgEnemyGuildButton->SetLabel(guildName);
  gvgEnemyGuildCloseButton->SetLabel(guildName);
  gvgEnemyGuildButton->GetObject().SetActive(exists);
  gvgEnemyGuildCloseButton->GetObject().SetActive(!exists);
  gvgEnemyGuildFlag->GetObject().SetActive(false);
  flagLoad.Start(AssetBundle::Flag::FlagAssetLoader::LoadFlagData(countryCode), [this](const SpritePtr& flag) {
    gvgEnemyGuildFlag->SetSprite(flag);
    gvgEnemyGuildFlag->GetObject().SetActive(flag != nullptr);
  });
}

}  // namespace Varek::View::GvgOutBattle
