/*
 * Lists the medals a player can exchange, either the top list or the sub medals behind one parent.
 * Open loads what the player holds, adds the masters and then builds the rows, since both the
 * filter and the counts read medalTradeMainControllerInitialData. A click on a parent opens this
 * scene again with that parent; a click on another medal hands a copy of the same data, with the
 * chosen series added, to the exchange.
 */
#include "game/controller/medal_trade/MedalTradeTopController.h"

#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/medal_trade/MedalTradeDefine.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Controller::MedalTrade {

SCENE("MedalTradeTop", MedalTradeTopController);

using View::MedalTrade::MedalPartView;
using View::MedalTrade::MedalTradeSeriesDetailPopup;

// Data of another type leaves the defaults: no parent, so the whole list, and hasCounts false.
// Data of the right type sets hasCounts even if its parent is empty, because whoever sends it has
// the medal trade counts in the repository already.
void MedalTradeTopController::Initialize(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return;
  parentMedalTradeSeriesMstModel = initial->parentMedalTradeSeriesMstModel;
  hasCounts = true;
}

Routine MedalTradeTopController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  Extension::Known known;
  // GetMedalTradeAssociatedData only looks at whether this list is empty. An empty repository
  // therefore passes as "not known", even with hasCounts set.
  if (hasCounts) known.medalTradeDataModelList = MedalTradeDataModelRepository::GetAll();
  const auto holdings = co_await Extension::GetMedalTradeAssociatedData(std::move(known), ShowErrors());
  if (!holdings) co_return;
  // This replaces the whole struct, so InitMaster has to come after it or its lists would be lost.
  medalTradeMainControllerInitialData = *holdings;
  InitMaster();
  co_await SetMedalScrollView();
  const auto& parent = parentMedalTradeSeriesMstModel;
  SetTitleText(parent ? parent->name : MedalTradeDefine::MedalTopTitleText());
  co_await Appear();
}

// There needn't be any featured card.
void MedalTradeTopController::InitMaster() {
  auto& data = medalTradeMainControllerInitialData;
  data.medalTradeSeriesMstList = MedalTradeSeriesMstModelRepository::GetMedalTradeSeriesMstModelList();
  data.medalTradePickupMstList = MedalTradePickupMstModelRepository::GetMedalTradePickupMstModelList();
  data.medalTradeMstList = GetMedalTradeMst();
  data.itemMstModelList = ItemMstModelRepository::GetItemMstModelList();
  data.cardMstContainer = MakePtr<CardMstContainer>();
  data.parentMedalTradeSeriesMstModel = parentMedalTradeSeriesMstModel;
  CheckMasterInfo(data.medalTradeSeriesMstList);
  CheckMasterInfo(data.itemMstModelList);
}

// --- The list

Routine MedalTradeTopController::SetMedalScrollView() {
  // A copy, because the full list is still needed: GetAssociatedSubMedalsTotalCount walks it for
  // each parent, and it goes on to the exchange screen.
  auto targets = medalTradeMainControllerInitialData.medalTradeSeriesMstList;
  std::erase_if(targets,
                [this](const Series& series) { return !IsTargetMedal(series, parentMedalTradeSeriesMstModel); });
  // Lowest priority value first. Equal ones keep the order of the masters: 20, 10, 10 becomes the
  // two 10s as they stood, then the 20.
  std::ranges::stable_sort(targets, {}, [](const Series& series) { return series->priority; });
  std::vector<TaskHandle> icons;
  for (const Series& series : targets) {
    const auto medal = ItemMstModelRepository::GetByItemMstId(series->itemMstId);
    // The row is added at once, so rows stand in sorted order however long their images take. The
    // images load side by side, and the loop below waits for them, so Open lets the screen appear
    // only after the last has ended.
    icons.push_back(StartTask(
        LoadMedalImage(medalSeriesListScrollView->AddMedalPartView(medal, series, GetMedalTradeCount(series)))));
  }
  for (const TaskHandle& icon : icons) co_await icon;
}

Routine MedalTradeTopController::LoadMedalImage(Ref<MedalPartView> row) {
  const ItemMstModel medal = row->GetMedal();
  const auto sprite = co_await ItemAssetLoader::LoadItemSprite(medal);
  // The row may be gone after the wait, which is why its medal was read before. A failed load
  // still hands the empty sprite to the row, and then leaves a warning.
  if (row) row->SetMedalImage(sprite);
  if (!sprite)
    Log::Warning("<color=orange>[画像がない]:{}/Item/{}</color>", medal.OrBlank().assetBundleName,
                 medal.OrBlank().resourceName);
}

// With a parent, a series belongs here when it is a sub medal of the parent's group; without one,
// when it is a top medal. What isn't valid or isn't to be displayed is out in both cases.
bool MedalTradeTopController::IsTargetMedal(const Series& series, const Series& parent) const {
  if (!series.IsValid() || !IsDisplayMedalItem(series)) return false;
  return parent ? series.IsCurrentlySelectedParentMedalAssociatedSubMedal(parent->medalTradeGroupMstId)
                : series.IsTopMedal();
}

bool MedalTradeTopController::IsDisplayMedalItem(const Series& series) const {
  switch (series.GetDisplayType()) {
    using enum Series::DisplayType;
    case AllwaysDisplay: return true;
    // For a parent this is the sum of its sub medals, so it shows up as soon as one of them is
    // held.
    case CheckPossession: return GetMedalTradeCount(series) > 0;
  }
  Log::Error("設定されていないDisplayTypeです。\nDisplayType:{}", series->displayType);
  return false;
}

int MedalTradeTopController::GetMedalTradeCount(const Series& series) const {
  if (series.IsParentGroupMedal()) return GetAssociatedSubMedalsTotalCount(series);
  const auto& items = medalTradeMainControllerInitialData.itemDataModelList;
  const auto held = std::ranges::find(items, series->itemMstId, [](const auto& item) { return item->itemMstId; });
  // No entry for the item means that the player holds none.
  return held == items.end() ? 0 : ItemDataModelRepository::GetNumData(*held);
}

int MedalTradeTopController::GetAssociatedSubMedalsTotalCount(const Series& parent) const {
  int total = 0;
  for (const Series& series : medalTradeMainControllerInitialData.medalTradeSeriesMstList)
    if (!series.IsParentGroupMedal() && IsTargetMedal(series, parent)) total += GetMedalTradeCount(series);
  return total;
}

// --- What the player does

void MedalTradeTopController::OnMedalTradeSeriesButtonClick(Ref<MedalPartView> row) {
  const Series series = row->GetSeries();
  // Nothing has to be loaded for this move. The InitialData tells the new screen both its parent
  // and that the counts are there.
  if (series.IsParentGroupMedal())
    return OnTransitionSceneStart(std::string(NameOf(SceneType::MedalTradeTop)), InitialData{series});
  // A copy, so that the list's own data stays without a chosen series for the next click.
  auto data = medalTradeMainControllerInitialData;
  data.medalTradeSeriesMstModel = series;
  data.medalItemMstModel = row->GetMedal();
  StartTask(Extension::OnTransitionToMedalTradeMain(std::move(data)));
}

void MedalTradeTopController::OnMedalTradeSeriesDetailPopupButtonClick(Ref<MedalPartView> row) {
  const Series series = row->GetSeries();
  OnShowPopup(MedalTradeDefine::MedalDetailPopupName,
              MedalTradeSeriesDetailPopup::InitialData{series->name,
                                                       LocalizationManager::ReplaceLinebreaker(series->description),
                                                       series.WayToGet(), row->MedalImageSprite()});
}

void MedalTradeTopController::OnTransitionSceneBackStart() {
  // The list behind a parent goes back to the whole list, which is the one without a parent. Only
  // from there does the common way out of the shop apply.
  if (parentMedalTradeSeriesMstModel)
    GoBackToMedalsOf({});
  else
    ShopScreen::OnTransitionSceneBackStart();
}

}  // namespace Varek::Controller::MedalTrade
