#include "game/controller/guild_ship_customize/GuildShipBaseController.h"
#include "game/view/card_list/ChoiceRow.h"

namespace Varek::Controller::GuildShipCustomize {

// Composes the ship of the parts that the guild owns, and saves it when the player leaves. Who has only looked leaves
// it as it is: another member may have worked on it meanwhile.
class GuildShipCustomizeController : public GuildShipBaseController {
 public:
  // A move that comes during the save, such as that to the title after a failure, doesn't save again.
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override {
    if (!guildModel || !guildModel->Exists() || leaving.IsRunning())
      return GuildShipBaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
    leaving = StartTask(SaveAndLeave(sceneName, std::move(transitionSequence)));
  }

  void OnClickRefineOkButton(const RefineDic& filter) override {
    GuildShipBaseController::OnClickRefineOkButton(filter);
    ShowWhetherFiltered();
  }

  void OnClickSortOkButton(GuildShipCustomizeSortType key, OrderType order) override {
    localValue.sortType = key;
    localValue.orderType = order;
    Kvs::Instance().SetData(localValue);
    GuildShipBaseController::OnClickSortOkButton(key, order);
  }

 private:
  RoutineOf<bool> FetchRows() override {
    const auto answer = co_await GuildShipCustomizeApi::GetShipDataList({GuildDataId(), guildModel->GuildShipDataId()},
                                                                        {}, ShowErrors());
    if (!answer) co_return false;
    customizeViewDataDic = CreateCustomizeViewDataDictionary(*answer);
    co_return true;
  }

  void InitializeView() override {
    titleText->SetText(Define::SceneTitleGuildShipCustomize());
    refineButton->onClick.Add([this] { OnShowPopup(Define::GuildShipCustomizeRefinePopupName, localValue.refineDic); });
    ShowWhetherFiltered();
    GuildShipBaseController::InitializeView();
  }

  CustomizeRows Filtered(CustomizeRows rows) const override {
    return RefineList(std::move(rows), localValue.refineDic);
  }

  void ShowWhetherFiltered() {
    refineButton->SetOn(
        std::ranges::any_of(localValue.refineDic, [](const auto& entry) { return !entry.second.empty(); }));
  }

  Routine SaveAndLeave(std::string sceneName, Routine transitionSequence) {
    if (selectedParts != SelectedParts(Ship())) co_await ExchangeGuildShip(selectedParts);
    GuildShipBaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
  }

  WIRED(ChoiceButton, refineButton);
  TaskHandle leaving;
};
SCENE("GuildShipCustomize", GuildShipCustomizeController);

}  // namespace Varek::Controller::GuildShipCustomize
