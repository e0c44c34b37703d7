/*
 * Fetches from the server which bonuses of a gacha series the player has gained, shows them as a
 * list, and leads on from taps on its entries. Initialize keeps the data the screen was opened
 * with, and Open does the rest in one routine: request, check of the masters, filling the view,
 * transition in. Taps on items, materials and multiple items open a popup over the list, while
 * other cards and characters lead to scenes of their own. On the way back, isGoingBack lets
 * PreTransitionSequence tell this transition from those, so that returnCallback runs for it alone.
 */
#include "game/controller/gacha/GachaBonusDetailController.h"

#include <algorithm>

#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/character/CharacterDetailInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/model/item/ItemModel.h"
#include "game/net/gacha/GachaApi.h"
#include "game/util/DebugDialog.h"
#include "game/view/common/object/CommonObjectDetailPopup.h"

namespace Varek::Controller::Gacha {

using namespace Model::Gacha;
using Net::Http::Gacha::GachaApi;
using View::Common::CommonObjectDetailPopup;

SCENE("GachaBonusDetail", GachaBonusDetailController);

// Data of another type is ignored and initialData stays as it was; if that holds no series, Open
// turns back at once.
void GachaBonusDetailController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) initialData = *given;
}

// Without an answer the list has nothing to show, and the player is back at the pickups once that has been said.
Routine GachaBonusDetailController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  if (!initialData.gachaSeriesModel) co_return OnTransitionSceneBackStart();
  const auto& series = *initialData.gachaSeriesModel;
  // Handed to the request as its error handler. The mask comes down before the popup goes up, and
  // the way back starts from the popup's callback, not from here.
  const auto goBack = Guarded(this, [this](const auto& errors) {
    IEventMask::Instance()->Hide(MaskType::Transition);
    OnShowErrorPopup(errors, [this] { OnTransitionSceneBackStart(); });
  });
  const auto gained = co_await GachaApi::GetUserGachaBonusList(
      {series.GachaSeriesMstId(), series.BonusCountTargetGachaMstId()}, {}, goBack);
  // An empty answer ends the routine here, because leaving the screen is goBack's part.
  if (!gained) co_return;

  // The pages are joined into one list because CheckMaster judges the series as a whole. Page by
  // page, one without the repeating bonus would be reported although another page has it.
  GachaBonuses all;
  for (const auto& page : series.GachaCommonBonusMstModelDictionary())
    std::ranges::copy(page.bonuses, std::back_inserter(all));
  // The two kinds differ only in the text that goes into the report. A series that is both is
  // checked once, as a count bonus.
  if (series.IsCountBonusGacha())
    CheckMaster(all, *gained, series.GachaSeriesMstId(), GachaDefine::GachaBonusCountBonusOrderText());
  else if (series.IsLapBonusStepupGacha())
    CheckMaster(all, *gained, series.GachaSeriesMstId(), GachaDefine::GachaStepupLapBonusOrderText());

  // The view is filled before the transition in starts, with two frames in between.
  mainView->SetUI({initialData, *gained});
  co_await EndOfFrame();
  if (initialData.initializeCallback) initialData.initializeCallback();
  co_await EndOfFrame();
  StartTransitionInAnimation(initialData.initializeCallback);
}

// Looks for the first row with order 0 and the first one with the repeat flag, and reports one
// mismatch at most. If the server says nothing repeats, neither may exist; otherwise both must,
// with the same id. Say the orders are 1, 2 and 0 for the ids 10, 20 and 30: with the flag on 30
// nothing is reported, with the flag on 20 the last report is made.
void GachaBonusDetailController::CheckMaster(const GachaBonuses& bonuses, const GetGachaBonusDataListRes& gained,
                                             int gachaSeriesMstId, const std::string& bonusOrderText) {
  const auto withoutOrder = std::ranges::find(bonuses, 0, [](const auto& bonus) { return bonus->BonusOrder(); });
  const auto repeating = std::ranges::find(bonuses, true, [](const auto& bonus) { return bonus->IsLimitRepeat(); });
  const bool hasUnordered = withoutOrder != bonuses.end(), hasRepeating = repeating != bonuses.end();
  const auto report = [&](const char* text) { Util::DebugDialog::Error(text, gachaSeriesMstId, bonusOrderText); };
  if (!gained.isLimitRepeat) {
    if (hasUnordered)
      report(GachaDefine::InvalidGachaBonusCommonMstRepeatExistWarningText);
    else if (hasRepeating)
      report(GachaDefine::InvalidGachaBonusCommonMstRepeatLimitExistWarningText);
  } else if (!hasUnordered) {
    report(GachaDefine::InvalidGachaBonusCommonMstRepeatNoExistWarningText);
  } else if (!hasRepeating) {
    report(GachaDefine::InvalidGachaBonusCommonMstRepeatLimitNoExistWarningText);
  } else if ((*withoutOrder)->BonusMstId() != (*repeating)->BonusMstId()) {
    // Both rows exist by now, since the branches above have dealt with a missing one; only then
    // may the two iterators be dereferenced.
    report(GachaDefine::InvalidGachaBonusCommonMstRepeatLimitDifferentExistWarningText);
  }
}

// The flag is up just for the length of the base call, so PreTransitionSequence must be called
// within it to see a way back.
void GachaBonusDetailController::OnTransitionSceneBackStart() {
  isGoingBack = true;
  BaseController::OnTransitionSceneBackStart();
  isGoingBack = false;
}

// Both parameters are taken by value because a coroutine keeps its own copies, whereas references
// could dangle once PreTransitionSequence has returned. The callback waits until the whole
// transition has run.
static Routine ReturnSequence(Routine wayBack, Callback<> onBack) {
  co_await std::move(wayBack);
  if (onBack) onBack();
}
void GachaBonusDetailController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  // A transition to a card or a character passes through unwrapped, so returnCallback isn't called
  // for it.
  if (isGoingBack) transitionSequence = ReturnSequence(std::move(transitionSequence), initialData.returnCallback);
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

// --- Taps on what is listed

void GachaBonusDetailController::OnClickItem(int itemMstId) {
  // An id of 0 stands for no item, and the tap does nothing.
  if (itemMstId == 0) return;
  const auto& masters = initialData.gachaMstContainer->ItemMstModelList();
  const int job = ItemModel::IsJobPossessionIfArcana(masters.All(), itemMstId, initialData.characterModelList);
  OnShowPopup(CommonObjectDetailPopupName,
              CommonObjectDetailPopup::InitItemData{ItemModelRepository::GetByItemMstId(itemMstId), job});
}

void GachaBonusDetailController::OnClickCard(int cardMstId, int cardDataId, Ref<Component>) {
  if (cardMstId == 0) return;
  const auto card = CardModelRepository::GetCardModel(cardMstId);
  // Materials get the popup instead of the detail scene, and cardDataId plays no part for them.
  if (card->Master().IsMaterial())
    return OnShowPopup(CommonObjectDetailPopupName, CommonObjectDetailPopup::InitData{card});
  OnAliveTransitionSceneStart(
      std::string(NameOf(SceneType::CardDetail)),
      CardDetailInitialData{.cardMstId = cardMstId, .cardDataId = cardDataId, .isLimitStory = true});
}

void GachaBonusDetailController::OnClickCharacter(CharacterModelPtr characterModel) {
  if (!characterModel) return;
  OnAliveTransitionSceneStart(std::string(NameOf(SceneType::CharacterDetail)),
                              CharacterDetailInitialData{.characterMstId = characterModel->CharacterMstId(),
                                                         .characterDataId = characterModel->CharacterDataId()});
}

void GachaBonusDetailController::OnClickMultipleItem(const GachaBonus& bonus, const GachaBonusDetails& details) {
  OnShowPopup(CommonObjectDetailPopupName, CommonObjectDetailPopup::InitGachaBonusMultipleItemData{bonus, details});
}

}  // namespace Varek::Controller::Gacha
