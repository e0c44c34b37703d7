#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gvg_battle/menu/GvgBattleMemberRow.h"
#include "game/view/gvg_battle/menu/GvgMenuButtons.h"

namespace Varek::View::GvgBattle {

// Somebody in the other row, with the button that takes his place.
class GvgBattleMemberInfoWindowView : public GvgBattleMemberRow {
 public:
  void Init(const Data::GvgBattle::GvgBattleChangeMemberData& data,
            const SpecialEffects& characterAbilitySpecialEffectMstList);
  void SetAffordable(bool isAffordable) { changeButton->SetInteractable(isAffordable); }

 private:
  WIRED(Image, roleIcon);
  WIRED(Text, totalPowerValueText);
  WIRED(GvgBattleChangeButtonView, changeButton);
  WIRED(Image, ngIconImage);                          // can't change rows now
  AUTHORED(std::vector<std::string>, roleIconNames);  // of attack, recovery and support
};

// "PartySequenceChangePopup". The server says who may change places with the player. Before the battle that is free.
class GvgBattlePartySequenceChangePopupView : public PopupView {
 public:
  using InitialData = GvgBattlePartySequenceChangePopupData;

  bool SetData(const BaseInitialData& data) override;
  Routine GetChangeableMemberList();

 private:
  void OnStart() override { StartTask(GetChangeableMemberList()); }
  void OnUpdate() override;

  WIRED(Text, PopupTitle);
  WIRED(Text, nowSpValueText);
  WIRED(Text, necessarySpValueText);
  WIRED(ScrollView, memberInfoContent);
  WIRED_TEMPLATE(GvgBattleMemberInfoWindowView, memberInfoWindow);
  WIRED(Text, emptyText);  // nobody stands there
  WIRED(HidePagePopupButton, closeButton);
  InitialData initialData;
  std::vector<Ref<GvgBattleMemberInfoWindowView>> rows;
};

}  // namespace Varek::View::GvgBattle
