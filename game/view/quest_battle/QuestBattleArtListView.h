#pragma once
#include "engine/ui/ScrollView.h"
#include "game/view/common/BattleArtViews.h"
#include "game/view/quest_battle/QuestBattleControls.h"

namespace Varek::View::QuestBattle {

class QuestBattleShowConfirmArtButton
    : public Common::ConfirmArtButton<&IQuestBattleUiEventHandler::OnClickShowArtDetail> {};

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
