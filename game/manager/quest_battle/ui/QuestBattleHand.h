#pragma once
#include "game/manager/quest_battle/ui/DeckCardPictures.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/view/common/battle/BattleCardRow.h"
#include "game/view/quest_battle/QuestBattleCardButtons.h"

namespace Varek::Manager::QuestBattle {

// The row of the deck's active cards. It rests, is being dealt, or fills the gap of a card that was used; dealing
// stops a refill, and no card can be used meanwhile.
class QuestBattleHand : public View::Common::Battle::BattleCardRow {
 public:
  using Card = Ref<View::QuestBattle::QuestBattleSkillCardButtonView>;

  WIRED_SELF(DeckCardPictures, deckCardAssets);
  bool artTapClicked{};  // the list of arts stands in its place

  void Init(int reloadDeckSp, bool isTembrixStage);
  const std::vector<Card>& Cards() const { return skillCardList; }
  Card FindCard(int cardDataId) const;

  void DeckAllRefresh();
  Routine FollowStore();  // deals anew when other cards are shown
  bool IsDealing() const { return deckAllRefreshAsync.IsRunning(); }
  Routine DeckRefreshByUseNormalAttack(float actionDelayTime);
  bool DeckRefreshByUseSkill(int cardDataId, float actionDelayTime, bool isAuto);  // false while it is being dealt
  void UpdateDeck(const Model::QuestBattle::QuestBattleMemberModel& ownModel, bool isAttacking);

  void AllActionButtonActivate(bool active);
  void SetInWave(bool value);
  void Grayout(bool val);
  void End();  // nothing switches a card on after this

 private:
  using CardModel = Model::QuestBattle::QuestBattleCardModel;

  WIRED_TEMPLATE(View::QuestBattle::QuestBattleSkillCardButtonView, deckCardPrefab);
  WIRED(View::QuestBattle::QuestBattleSupplyCardButton, supplyCardButton);
  std::vector<Card> skillCardList;
  TaskHandle deckRefreshAsync, deckAllRefreshAsync, autoReload;
  int ReloadDeckSp{};
  bool isTembrixStage{}, isEnded{}, isPaused{}, isInWave{};

  bool ShowsActiveCards() const;
  Routine DeckAllRefreshAsync();
  Routine DeckRefreshByUseSkillAsync(int cardDataId, float actionDelayTime, bool isAuto);
  Routine AutoModeReloadDeck(float waitTime);
  void AddDeckCard(const CardModel& cardModel, size_t slot);
  void CloseUp();
  void DrawNextCard();
  void CardCoolTimeEffect(float actionDelayTime);
};

}  // namespace Varek::Manager::QuestBattle
