/*
 * Shows the rewards of guild battles on two tabs, one by guild rank and one for combos. Initialize
 * takes over a rank and opens the rank tab; a choice in the popup then refills the rewards and the
 * button's label. When the scene was opened without data, OnStart notices that no rank is set and
 * calls Initialize with that of the player's own guild. Combo rewards don't depend on the rank and
 * are filled once, in Start.
 */
#include "game/config/ConfigModels.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/guild/GuildRankSortingInitialData.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/model/guild/GuildModel.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/gvg_result/GvgRewardButtons.h"
#include "game/view/gvg_result/GvgRewardViews.h"

namespace Varek::Controller::GvgResult {

using EventHandler::GvgOutBattle::IGvgRewardEventHandler;
using namespace View::GvgResult;

// What guilds earn in their battles: by their rank, and for long combos.
class GvgRewardListController : public BaseController, public IGvgRewardEventHandler {
 public:
  using InitialData = GvgRewardListInitialData;

  // This screen starts its transition itself, at the end of Start.
  bool IsAutoTransition() const override { return false; }

  void Initialize(const BaseInitialData& data) override {
    const auto* given = data.As<InitialData>();
    if (!given) return;
    IEventMask::Instance()->Show(MaskType::Transition);
    currentSelectedRank = given->selfGuildRank;
    const auto ranks = GuildModel::GuildConfigModel().GuildRankList();
    // The rank is an index into the list: with five names 0 to 4 are known, and -1 or 5 shows a
    // dash.
    const bool isKnown = currentSelectedRank >= 0 && currentSelectedRank < std::ssize(ranks);
    rankRewardContentParts->SetGuildRanking(isKnown ? ranks[currentSelectedRank] : "-");
    ShowRankOnButton();
    OnTabSelected(GvgRewardTabType::Rank);
  }

  void OnTabSelected(GvgRewardTabType gvgRewardTabType) override {
    // The tab arrives as a plain number cast to the type. Without this check an unknown one would
    // count as the combo tab, because below there is just rank or not rank.
    if (gvgRewardTabType != GvgRewardTabType::Rank && gvgRewardTabType != GvgRewardTabType::Combo) return;
    const bool isRank = gvgRewardTabType == GvgRewardTabType::Rank;
    gvgRankTabMenuParts->ShowOnly(static_cast<int>(gvgRewardTabType));
    rankRewardHeaderParts->GetObject().SetActive(isRank);
    rankRewardContentParts->GetObject().SetActive(isRank);
    comboRewardHeaderParts->SetActive(!isRank);
    comboRewardContentParts->GetObject().SetActive(!isRank);
    // Filled at each opening of the tab from the rank chosen last.
    if (isRank) ShowRewardsOfRank();
  }

  void OnShowRankSelectionPopup() override {
    // The popup starts from the rank now on show, which may be another than the guild's own.
    OnShowPopup("GuildRankRewardSortingPopupParts", GuildRankSortingInitialData{.rank = currentSelectedRank});
  }

  // The page goes on naming the guild's own rank.
  void OnRankSelectionOKButtonClicked(int guildRankType) override {
    // The choice counts even when no popup is open any more; then there is just nothing to hide.
    if (const auto popup = GetCurrentPopupView()) OnHidePopup(popup);
    // Has to be set before the two calls below, which both read it.
    currentSelectedRank = guildRankType;
    ShowRewardsOfRank();
    ShowRankOnButton();
  }

  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override {
    OnPressCardInternal(cardMstId, cardDataId, std::move(view), true, true, false);
  }

 private:
  void OnStart() override {
    backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
    gvgRankTabMenuParts->onTap.Add([this](int tab) { OnTabSelected(static_cast<GvgRewardTabType>(tab)); });
    // A banner opens it without any data.
    if (currentSelectedRank < 0) Initialize(InitialData{GuildModelRepository::GetOwn()->GuildDataModel().guildRank});
    StartTask(Start());
  }

  Routine Start() {
    comboRewardContentParts->SetUI(GvgRewardModelRepository::GetGvgComboRewardModelList());
    co_await NextFrame();
    StartTransitionInAnimation();
  }

  void ShowRewardsOfRank() {
    rankRewardContentParts->SetUI(GvgRewardModelRepository::GetGvgRewardModelListByGuildRank(currentSelectedRank));
  }

  void ShowRankOnButton() {
    // The position is the rank's number, so the order matters: 0 gives "Dランク", 4 gives "Sランク", and
    // anything outside gives a dash.
    constexpr std::array words{"Dランク", "Cランク", "Bランク", "Aランク", "Sランク"};
    const bool isNamed = currentSelectedRank >= 0 && currentSelectedRank < std::ssize(words);
    rankRewardHeaderParts->SetLabel(isNamed ? LocalizationManager::LocalizeScript(words[currentSelectedRank]) : "-");
  }

  WIRED(Text, titleText);
  WIRED(Button, backButton);
  WIRED(ChoiceRow, gvgRankTabMenuParts);
  WIRED(GvgRewardRankSelectButton, rankRewardHeaderParts);
  WIRED(SceneObject, comboRewardHeaderParts);
  WIRED(GvgRankRewardView, rankRewardContentParts);
  WIRED(GvgComboRewardView, comboRewardContentParts);
  // Negative means that no rank has been given yet; OnStart relies on that.
  int currentSelectedRank = -1;
};
SCENE("GvgRewardList", GvgRewardListController);

}  // namespace Varek::Controller::GvgResult
