/*
 * Fills a popup with the gods that can be called in a guild battle, one part per god. SetData
 * hands the records to the wired parts and hides those left over. Each part then looks up the art
 * and its method by id, writes the texts, starts loading the picture and makes an icon for each
 * kind of weapon. In the lobby the counts of use are hidden, since they belong to a fought battle.
 */
#include "game/view/gvg_out_battle/SummonGodInfomationPopUpParts.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/art/ArtAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/model/art/ArtMstModel.h"
#include "game/model/ultimate_art/UltimateArtMethodMstModel.h"
#include "game/view/common/Copies.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::GvgOutBattle {

PREFAB("Prefab/Varek/CommonPopup/SummonGodInfomationPopUpParts", SummonGodInfomationPopUpParts);

bool SummonGodInfomationPopUpParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  const auto& gods = given->gvgUltimateArtInfo.gvgUltimateArtDataList;
  // An empty list is logged but is no failure: the popup still opens, with its parts hidden.
  if (gods.empty()) Log::Error("gvgUltimateArtInfoがnullになっています。ご確認ください。");
  for (size_t i = 0; i < summonGodParts.size(); i++) {
    // The number of parts is fixed by the prefab. With one god the first part is shown and the
    // second hidden; gods beyond the last part are not shown.
    summonGodParts[i]->GetObject().SetActive(i < gods.size());
    if (i < gods.size()) summonGodParts[i]->SetUI(given->isGvgTop, gods[i]);
  }
  return true;
}

void SummonGodParts::SetUI(bool isGvgTop, const Data::GvgOutBattle::GvgUltimateArtRecord& gvgUltimateArtData) {
  const auto art = Model::Art::ArtMstModelRepository::GetByArtId(gvgUltimateArtData.artMstId);
  const auto method = Model::UltimateArt::UltimateArtMethodMstModelRepository::GetByUltimateArtMethodMstId(
      gvgUltimateArtData.ultimateArtMethodMstId);
  // The label holds its format only until the first SetText below, so it is saved here once.
  // Without that, a second SetUI would format a finished sentence and the count would stay the old
  // one.
  if (descriptionFormat.empty()) descriptionFormat = summonGodDescriptionValueText->GetText();
  summonGodNameValueText->SetText(art.OrBlank().name);
  summonGodDetailValueText->SetText(art.OrBlank().description);
  if (art)
    bannerLoad.Start(this, ArtAssetLoader::LoadArtSprite(art), [this](const SpritePtr& picture) {
      if (picture) SetArtBannerImage(picture);
    });

  const int needCount = method.OrBlank().needCount;
  ultimateArtCountParts->GetObject().SetActive(!isGvgTop);
  if (!isGvgTop) ShowCounts(gvgUltimateArtData, needCount);
  summonGodDescriptionValueText->SetText(
      Format(descriptionFormat, "#382F28", ToStringExtand::ToStringWithComma(needCount)));
  // Old icons go before the check for a missing method, so a part filled again never keeps the
  // weapons of its former god.
  Common::DestroyCopies(weaponIcons);
  if (!method) return;
  for (const int kind : method.GetValidElementList()) {
    const auto icon = weaponIcons.emplace_back(Common::AddCopy(weaponIconPrefab, weaponIconsRoot.Get()));
    icon->SetSprite(Common::LocalImageAssetProvider::GetCardDetailTypeImage(kind));
  }
}

void SummonGodParts::ShowCounts(const Data::GvgOutBattle::GvgUltimateArtRecord& counts, int needCount) {
  // One of the two marks is shown, never both. Reaching the number is enough: with 100 needed, 100
  // is a success and 99 a failure. The other guild's count is written below but has no part in
  // this.
  ultimateArtCountParts->ultimateArtSuccessImage->SetActive(counts.guildACount >= needCount);
  ultimateArtCountParts->ultimateArtFailImage->SetActive(counts.guildACount < needCount);
  ultimateArtCountParts->selfGuildCountValueText->SetText(ToStringExtand::ToStringWithComma(counts.guildACount));
  ultimateArtCountParts->enemyGuildCountValueText->SetText(ToStringExtand::ToStringWithComma(counts.guildBCount));
}

}  // namespace Varek::View::GvgOutBattle
