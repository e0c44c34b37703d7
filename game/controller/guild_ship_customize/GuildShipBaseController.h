#pragma once
#include "game/controller/common/BaseController.h"
#include "game/model/guild/GuildModel.h"
#include "game/net/guild_ship_customize/GuildShipCustomizeApi.h"
#include "game/view/guild_ship_customize/GuildShipCustomizeView.h"

namespace Varek::Controller::GuildShipCustomize {

using namespace View::GuildShipCustomize;

// What the two screens of the guild's ship share: a tap on a row shows it on the ship, and popups sort and describe.
class GuildShipBaseController : public BaseController, public IGuildShipCustomizeEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::Guild; }
  bool IsPlayBgmCommon() const override { return false; }
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;

  void OnClickSelectParts(const ShownParts& parts) override;
  void OnPressSelectParts(const ShownParts& parts) override { ShowDetailPopup(parts); }
  void OnClickTabButton(TabType tab) override;
  void OnClickPartsDetailButton(const ShownParts& parts) override;
  void OnClickApiExecuteButton(const ConfirmPopupData& popupData) override {}
  void OnClickSwitchLimitedButton(bool isLimited) override;
  void OnClickRefineOkButton(const RefineDic& filter) override;
  void OnClickSortOkButton(GuildShipCustomizeSortType key, OrderType order) override;

 protected:
  // Fills customizeViewDataDic. False when the call failed.
  virtual RoutineOf<bool> FetchRows() = 0;
  virtual void InitializeView();
  // Those of a tab's sorted rows that are to be seen.
  virtual CustomizeRows Filtered(CustomizeRows rows) const = 0;

  void OnStart() override;
  void CreateListView();
  void ShowConfirmPopup(const ShownParts& parts, bool isAfterTrade, Callback<> onHidePopupAction);
  void ShowDetailPopup(const ShownParts& parts);

  int GuildDataId() const { return guildModel->GuildDataModel().guildDataId; }
  GuildShipDataRecord Ship() const { return guildModel->GuildShipData().value_or(GuildShipDataRecord()); }
  // After a failed call: until the player has closed what was said of it, if anything was.
  Routine WaitUntilTold();
  // Fits those that the player has changed; what another member has fitted meanwhile stays. Ends when the ship is
  // saved, or the player has been told why not.
  Routine ExchangeGuildShip(SelectedParts& parts);
  void LeaveForGuildTop();

  WIRED(GuildShipCustomizeView, guildShipCustomizeView);
  WIRED(Text, titleText);
  WIRED(Button, backButton);

  Ptr<GuildModel> guildModel;
  CustomizeRowsByTab customizeViewDataDic;
  SelectedParts selectedParts;
  TabType tabType = TabType::Roof;
  Data::GuildShipCustomize::GuildShipCustomizeLocalValue localValue;
  GuildShipCustomizeSortType sortType = GuildShipCustomizeSortType::GetTime;
  OrderType orderType = OrderType::Ascending;
  bool isShowLimitParts = false;

 private:
  Routine Start();
  Routine ShowShip();
};

}  // namespace Varek::Controller::GuildShipCustomize
