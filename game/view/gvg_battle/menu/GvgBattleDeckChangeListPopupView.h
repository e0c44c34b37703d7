#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/data/gvg_battle/GvgBattleRecords.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/gvg_battle/GvgBattlePopupData.h"

namespace Varek::View::GvgBattle {

// One of the player's sets. A tap anywhere on it chooses it.
class GvgBattleDeckParts : public Component {
 public:
  int DeckDataId() const { return deckDataId; }
  void Init(const Data::GvgBattle::GvgBattleDeckRecord& deckRec, const Ptr<CharacterModel>& characterModel,
            bool isCurrent, const SpecialEffects& characterAbilitySpecialEffectMstList, Callback<int> onTap);
  void SetSelected(bool selected) { DeckSelected->GetObject().SetActive(selected); }

 private:
  WIRED(JobParts, deckJobParts);
  WIRED(Image, personaMark);  // the player appears as another character
  WIRED(Text, deckNameValueText);
  WIRED(Text, deckTotalPowerValueText);
  WIRED(SceneObject, DeckGvgMainIcon);
  WIRED(SceneObject, DeckGvgSubIcon);
  WIRED(SceneObject, DeckGvgUsedIcon);
  WIRED(Image, DeckSelected);
  WIRED(Button, selectButton);
  int deckDataId{};
};

// Changes to the chosen set, and closes the popup that it stands in.
class GvgBattleExecuteDeckChangeButtonView : public BaseButton<EventHandler::GvgBattle::IGvgBattleStateEventHandler> {
 public:
  void SetId(int value) { deckDataId = value; }  // 0: none

 private:
  void Execute(EventHandler::GvgBattle::IGvgBattleStateEventHandler& state) override;
  int deckDataId{};
};

// "DeckChangeListPopup": the player takes another set into the running battle, for SP. Before the battle it is free.
class GvgBattleDeckChangeListPopupView : public PopupView {
 public:
  using InitialData = GvgBattleDeckChangeListPopupData;

  bool SetData(const BaseInitialData& data) override;
  void SelectDeck(int deckDataId);

 private:
  void OnUpdate() override;
  void SetData();
  void ShowSp();
  bool HasEnoughSp() const;
  static std::string Brown(const std::string& text);

  WIRED(Text, titleText);
  WIRED(Text, nowSpValueText);
  WIRED(Text, necessarySpValueText);
  WIRED(ScrollView, content);
  WIRED_TEMPLATE(GvgBattleDeckParts, deckChangePartsPrefab);
  WIRED(Text, descriptionText);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(GvgBattleExecuteDeckChangeButtonView, OkOnButton);
  WIRED(Image, OkOffButton);  // lies over the other one until a set may be taken
  InitialData initialData;
  std::vector<Ref<GvgBattleDeckParts>> deckPartsList;
  int chosenDeckId{};
};

}  // namespace Varek::View::GvgBattle
