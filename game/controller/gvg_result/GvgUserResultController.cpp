/*
 * Shows what the player did in one guild battle, split into tabs, with a ranking popup on request.
 * Initialize keeps the battle's ids and starts Load, which fetches the cards, then the player's
 * result, fills the view and starts the transition in. OnStart connects the buttons and the tabs.
 * The open tab is held in gvgUserResultType, which the popup reads too.
 */
#include "game/controller/gvg_out_battle/GvgOutBattleScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/model/card/CardModelRepository.h"
#include "game/net/gvg_out_battle/GetResultRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/gvg_result/GvgUserResultTypeView.h"
#include "game/view/gvg_result/WeaponRankingPopUpParts.h"

namespace Varek::Controller::GvgResult {

using View::GvgResult::GvgUserResultType;

// What the player has done in a battle.
class GvgUserResultController : public GvgOutBattleScreen,
                                public EventHandler::GvgOutBattle::IGvgUserResultOutBattleEventHandler {
 public:
  using InitialData = GvgUserResultInitialData;

  void Initialize(const BaseInitialData& data) override {
    const auto* given = data.As<InitialData>();
    if (!given) return;
    initialData = *given;
    StartTask(Load());
  }

  void OnClickCategoryTab(GvgUserResultType type) override {
    // Stored first, so that the ranking popup opens for the tab that is on show.
    gvgUserResultType = static_cast<int>(type);
    gvgUserResultTabMenuParts->ShowOnly(gvgUserResultType);
    gvgUserResultTypeView->SetGvgUserResultTypeView(type);
  }

  void OnGvgUserRankingPopupButtonClicked() override {
    // Uses what Load has stored, so opening the popup sends no request.
    OnShowPopup("WeaponRankingPopUpParts",
                WeaponRankingPopUpParts::InitialData{userResultInfoRes.ranking, cardModelList, Type()});
  }

 private:
  GvgUserResultType Type() const { return static_cast<GvgUserResultType>(gvgUserResultType.Get()); }

  void OnStart() override {
    backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
    gvgUserResultTabMenuParts->onTap.Add([this](int tab) { OnClickCategoryTab(static_cast<GvgUserResultType>(tab)); });
    // Without data Load was never started, and nothing else would bring the screen in.
    if (!initialData) StartTransitionInAnimation();
  }

  Routine Load() {
    IEventMask::Instance()->Show(MaskType::Transition);
    // The cards are for the ranking popup. They are fetched before the result, and if either
    // request fails the player leaves without the transition in.
    const auto cards = co_await CardModelRepository::GetCardModelList(LeaveAfterError());
    if (!cards) co_return;
    cardModelList = *cards;
    const auto answer = co_await GvgOutBattleApi::GetUserResultInfo(initialData->battleNum, initialData->gvgDataId, {},
                                                                    LeaveAfterError());
    if (!answer) co_return;
    userResultInfoRes = *answer;
    // Goes the same way as a click, so the tab menu and the view agree from the beginning.
    OnClickCategoryTab(Type());
    gvgUserResultTypeView->SetData(userResultInfoRes.table);
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  WIRED(Text, titleText);
  WIRED(Button, backButton);
  WIRED(ChoiceRow, gvgUserResultTabMenuParts);
  WIRED(View::GvgResult::GvgUserResultTypeView, gvgUserResultTypeView);
  AUTHORED(int, gvgUserResultType, static_cast<int>(GvgUserResultType::Total));  // the open tab
  std::optional<InitialData> initialData;
  Net::Http::GvgOutBattle::GetUserResultInfoRes userResultInfoRes;
  Model::Card::CardModels cardModelList;
};
SCENE("GvgUserResult", GvgUserResultController);

}  // namespace Varek::Controller::GvgResult
