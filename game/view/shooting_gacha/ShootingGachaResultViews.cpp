/*
 * Fills the views that show what a gacha draw returned, reading the response's gainObjectList. The
 * views for one shot use its first entry alone, while the one for several sorts a copy and spreads
 * it over a fixed set of rows. Prize texts for one shot come from the shared helpers RewardText
 * and ResultText. Each Initialize settles which parts are visible, and the item's text image
 * follows later, from a task that waits for the picture.
 */
#include "game/view/shooting_gacha/ShootingGachaResultViews.h"

#include <algorithm>

#include "common/asset_bundles/AssetBundleManager.h"
#include "engine/core/Log.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/common/ObjectModel.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "game/view/common/prize/NameWithNumber.h"

namespace Varek::View::ShootingGacha {

namespace {

using Result = ShootingGachaResultDataRecord;

constexpr float largeCard = 512, smallCard = 320;

// Materials, whose pictures are drawn for small frames.
bool IsSmall(int cardMstId) { return (cardMstId >= 361 && cardMstId <= 387) || (cardMstId >= 397 && cardMstId <= 399); }

// Gold and stones have sentences that need only the number; other types are looked up by name
// first.
std::string RewardText(const Result& result) {
  if (ObjectModel::IsGold(result.objectType)) return ShootingGachaDefine::GetGoldRewardGetString(result.num);
  if (ObjectModel::IsStone(result.objectType)) return ShootingGachaDefine::GetCrystalRewardGetString(result.num);
  const std::string name = ObjectModel::GetObjectName(result.objectType, result.objectId);
  return ShootingGachaDefine::GetRewardGetString(Common::NameWithNumber(name, result.num));
}

// Gold tells neither how good the shot was nor the guild's points.
std::string ResultText(const Result& result) {
  if (ObjectModel::IsGold(result.objectType)) return RewardText(result);
  std::string text = ShootingGachaDefine::GetResultTypeString(result.resultType) + RewardText(result);
  // The points get a line of their own from 1 up; with 0 there is no trailing line break either.
  if (result.specialtyGetNum >= 1) text += "\n" + ShootingGachaDefine::GetResultPointGetString(result.specialtyGetNum);
  return text;
}

}  // namespace

// OnEnable starts this, so the lock and its wait begin anew whenever the page is enabled.
Routine ShootingGachaResultPage::AllowExecLater() {
  SetExecButtonInteractable(false);
  co_await Seconds(ShootingGachaDefine::TimeToExecDelayButton);
  SetExecButtonInteractable(true);
}

// --- One shot

void ShootingGachaSSResultView::Initialize(const GetShootingGachaExecRes& gachaExecRes) {
  const Result result = gachaExecRes.gainObjectList.empty() ? Result{} : gachaExecRes.gainObjectList[0];
  const bool isCard = ObjectModel::IsCardObject(result.objectType), isGold = ObjectModel::IsGold(result.objectType);
  // Whatever the last prize may have left is cleared first. ShowCard returns early for an unknown
  // card, and an objectType of 0 shows no picture, so the old one would stay otherwise.
  enemySpineShaderView->DestroySpineAndStopCoroutine();
  cardImage->ShowNothing();
  itemImage->ShowNothing();
  rarityImage->GetObject().SetActive(false);
  if (isCard)
    ShowCard(result.objectId);
  else if (result.objectType)
    itemImage->Show(result.objectType, result.objectId);
  itemGetTextImage->SetActive(false);
  // A task still waiting for the last prize's picture would turn the text image on for this one.
  getText.Stop();
  // The task asks itemImage whether it is loading, so Show has to come before it.
  if (!isCard && !isGold && result.objectType) getText = StartTask(ShowGetTextWithPicture());
  badgeImage->SetActive(result.isLimitedRateObject && !isGold);
  gachaResultText->SetText(result.objectType ? ResultText(result) : "");
}

// When patience runs out before the picture is there, the text appears without it.
Routine ShootingGachaSSResultView::ShowGetTextWithPicture() {
  co_await Until([this] { return !itemImage->IsLoading() || AssetBundleManager::IsPatienceOver(); });
  itemGetTextImage->SetActive(true);
}

// An unknown card shows neither rarity nor picture, since Initialize has hidden both.
void ShootingGachaSSResultView::ShowCard(int cardMstId) {
  const auto card = CardMstModelRepository::GetByCardMstId(cardMstId);
  if (!card) return;
  const CardRarity rarity = card.Rarity();
  // A rarity outside B to SS is logged and its image stays hidden, but the card's picture is still
  // shown.
  if (rarity >= CardRarity::B && rarity <= CardRarity::SS) {
    rarityImage->SetSprite(LocalImageAssetProvider::GetRarityImage(card->rarity));
    rarityImage->GetObject().SetActive(true);
  } else {
    Log::Warning("想定外のケース： {}", card->rarity);
  }
  // Art cards are drawn by the spine view, so cardImage stays cleared and the sizes below don't
  // matter.
  if (card.CardType() == CardType::Art) return enemySpineShaderView->SetUI(card, Layer::PopupUI);
  // Card 361 gets 320 by 320; card 388 lies between the two small ranges and gets 512 by 512.
  const float size = IsSmall(cardMstId) ? smallCard : largeCard;
  cardImage->GetObject().GetTransform().SetSize({size, size});
  cardImage->Show(static_cast<int>(ObjectType::Card), cardMstId);
}

// --- Several

void ShootingGachaMultiResultListView::SetUI(const Result& gainObject) {
  std::string type = ShootingGachaDefine::GetResultTypeName(gainObject.resultType);
  // The colour is put on before the brackets, which therefore stay outside it.
  if (gainObject.resultType == static_cast<int>(ShootingGachaDefine::ResultType::Best1))
    type = ShootingGachaDefine::GetRedString(type);
  const std::string name = ObjectModel::GetObjectName(gainObject.objectType, gainObject.objectId);
  objectNameValueText->SetText(type.empty() ? name : "【" + type + "】" + name);
  objectPartView->SetItemObjectNonClickMode(true);
  objectPartView->SetData(gainObject.objectType, gainObject.objectId, gainObject.num);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M, true);
  badgeImage->SetActive(gainObject.isLimitedRateObject);
}

void ShootingGachaMultiResultView::Initialize(const GetShootingGachaExecRes& gachaExecRes) {
  auto results = gachaExecRes.gainObjectList;
  // Lower types come first, and the stable sort keeps equal ones in the order of the response:
  // types 3, 1, 3, 2 become 1, 2, 3, 3.
  std::ranges::stable_sort(results, {}, &Result::resultType);
  // With 3 results the first three rows are filled and the others hidden. Results beyond the rows
  // get none, though their points count below.
  for (size_t i = 0; i < gachaResultViewList.size(); i++) {
    gachaResultViewList[i]->GetObject().SetActive(i < results.size());
    if (i < results.size()) gachaResultViewList[i]->SetUI(results[i]);
  }
  int points = 0;
  for (const auto& result : results) points += result.specialtyGetNum;
  // Exactly one of the two parts is visible: draws with 0, 2 and 1 points show the text for 3.
  nothingGuildPointParts->SetActive(points < 1);
  getGuildPointText->GetObject().SetActive(points >= 1);
  getGuildPointText->SetText(ShootingGachaDefine::GetResultPointGetString(points));
}

void ShootingGachaItemResultView::Initialize(const GetShootingGachaExecRes& gachaExecRes) {
  if (gachaExecRes.gainObjectList.empty()) return;
  const Result& result = gachaExecRes.gainObjectList[0];
  itemImage->Show(result.objectType, result.objectId);
  questResultRewardItemValueText->SetText(RewardText(result));
}

}  // namespace Varek::View::ShootingGacha
