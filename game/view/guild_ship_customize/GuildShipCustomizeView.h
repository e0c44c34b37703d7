#pragma once
#include "game/view/guild/GuildShipObjectShowParts.h"
#include "game/view/guild_ship_customize/GuildShipScrollView.h"

namespace Varek::View::GuildShipCustomize {

// The face of a tab that isn't chosen; it covers the chosen one.
class GuildshipTabButton : public BaseButton<Handler> {
 public:
  TabType tabType{};

 private:
  void Execute(Handler& controller) override { controller.OnClickTabButton(tabType); }
};

class SwitchLimitedButton : public BaseButton<Handler> {
 public:
  AUTHORED(bool, isLimited, false);  // the offers that it leads to

 private:
  void Execute(Handler& controller) override { controller.OnClickSwitchLimitedButton(isLimited); }
};

// The ship above four lists of what it may carry.
class GuildShipCustomizeView : public Component {
 public:
  void Initialize(CustomizeRowsByTab rows, const SelectedParts& selectedParts, bool hasShipRight);
  void UpdateSelected(const SelectedParts& selected);
  void SwitchView(TabType tabType);
  void GuildShipPtText(int guildShipPt);
  void InitializeChangeViewLimitedParts(bool isActive, bool isShowLimitParts);
  void SetChangeViewLimitedButton(bool isShowLimitParts);
  void InitializeSortButton(PickupSeriesType pickupSeriesType);
  void SetSortLabel(const std::string& label) { sortLabelText->SetText(label); }

  // Both keep the player waiting for the pictures.
  Routine SetGuildShipMeshRendererBySelected(SelectedParts selected);
  Routine SetGuildShipTexture(GuildShipPartsType type, GuildShipPartsMstModel mst);
  void FadeGuildShip(GuildShipFadeType fadeType) { shipObject->FadeGuildShip(fadeType); }

 private:
  void OnCreate() override;
  Routine LoadGuildShipTexture(GuildShipPartsType type, GuildShipPartsMstModel mst);

  WIRED(GuildShipObjectShowParts, shipObject);
  WIRED(SceneObject, panel);
  WIRED(Text, guildShipPtText);
  WIRED_LIST(GuildshipTabButton, tabOffButtons, 4);  // these two by TabType
  WIRED_LIST(GuildShipScrollView, guildShipScrollView, 4);
  WIRED_LIST(SwitchLimitedButton, switchLimitedButtons, 2);

 public:
  WIRED(Button, sortButton);

 private:
  WIRED(Text, sortLabelText);
  std::map<GuildShipPartsType, int> worn;
};

}  // namespace Varek::View::GuildShipCustomize
