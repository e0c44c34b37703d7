#pragma once
#include "engine/ui/ScrollView.h"
#include "game/view/common/BattleArtViews.h"
#include "game/view/quest_battle/QuestBattleControls.h"

namespace Varek::View::QuestBattle {

// An art in the list; a tap asks whether it shall be summoned.
class QuestBattleShowConfirmArtButton : public BaseButton<IQuestBattleUiEventHandler> {
 public:
  void Init(int artMstId, SpritePtr sprite, const std::string& text);
  void SetArtButton(bool isNowOnSummon, bool isOwnSummoned, bool isSameKindSummoned);
  void Close() { artButtonSelected->GetObject().SetActive(false); }
  int ArtMstId() const { return artMstId; }

 private:
  WIRED(Image, artImage);
  WIRED(Text, artButtonText);
  WIRED(Image, blackMask);
  WIRED(Text, selfUsed);
  WIRED(Image, artButtonSelected);
  int artMstId{};
  bool isNowOnSummon{}, isOwnSummoned{}, isSameKindSummoned{};

  void Execute(IQuestBattleUiEventHandler& controller) override;
};

// The row of the player's arts, which takes turns with the hand. It is fetched each time it is opened.
class QuestBattleArtListView : public Common::ArtListViewBase, public IArtListTabs {
 public:
  void Init(Ref<Manager::QuestBattle::QuestBattleUiManager> manager) { uiManager = std::move(manager); }
  void ArtListRefresh() override;
  void SkillListRefresh() override;
  void UpdateArtCardStatus(bool artBlock, bool isRefresh) override;
  void ResetList();
  void GetArtData();
  void ClosePopup();
  SceneObject& ArtBlock() const { return artBlock->GetObject(); }

 private:
  WIRED(ScrollView, artButtonGroup);
  WIRED_TEMPLATE(QuestBattleShowConfirmArtButton, artButton);
  WIRED(Text, noArt);
  WIRED(Image, artBlock);
  Ref<Manager::QuestBattle::QuestBattleUiManager> uiManager;
  std::vector<Ref<QuestBattleShowConfirmArtButton>> artCardList;
  bool isNowOnSummon{}, isOwnSummoned{};

  void AddButtons();
  void MarkButtons();
};

}  // namespace Varek::View::QuestBattle
