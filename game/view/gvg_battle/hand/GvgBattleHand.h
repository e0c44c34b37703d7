#pragma once
#include "game/view/common/battle/BattleCardRow.h"
#include "game/view/gvg_battle/hand/GvgBattleSkillCardButtonView.h"
#include "game/view/quest_battle/QuestBattleCardButtons.h"

namespace Varek::View::GvgBattle {

class GvgBattleSupplyCardButton : public QuestBattle::QuestBattleSupplyCardButton {};

// The row of the player's active cards in a guild battle. It rests, is being dealt, or fills the gap of a card that was
// used; dealing stops a refill, and no card can be used meanwhile. When it is empty, new cards can be bought in its
// place.
class GvgBattleHand : public Common::Battle::BattleCardRow {
 public:
  using Card = Ref<GvgBattleSkillCardButtonView>;
  using Pictures = std::function<SpritePtr(int cardMstId)>;

  Event<> onEmpty;

  void Init(int reloadDeckSp, Pictures pictures);
  const std::vector<Card>& Cards() const { return skillCardList; }
  Card FindCard(int cardDataId) const;
  static bool HasActiveCards();

  void DeckAllRefresh(float waitTime, float delay);  // delay: between two cards
  bool IsDealing() const { return deckAllRefreshAsync.IsRunning(); }
  bool IsOutdated() const;  // it shows a card that is gone, or lacks one that no refill will bring
  void DeckRefreshSkill();  // after a card has been used

  // New cards have been bought, and are not there yet.
  void DeckRefreshDelayTimeCheck() { isDeckReloading = true; }
  bool IsDeckReloading() const { return isDeckReloading; }
  void UpdateSupply();  // while there is no active card
  void SetSupplyCardButtonActive(bool flag) { supplyCardButton->GetObject().SetActive(flag); }
  bool IsSupplyCardButtonActive() const { return supplyCardButton->GetObject().IsActiveSelf(); }

  // --- Cards that the computer has played for the player. The push and the stage both tell of one, one of them first.

  Event<> onCardMissed;  // for too long
  void NoteUsedCard(int cardMstId, bool isFromStage);
  void PlayUsedCards();    // once a frame: in their order, one a frame; one that isn't there yet holds up nobody
  bool ForgetUsedCards();  // true: one of them was still to go

  Animator& AutoModeMask() const { return *autoModeMaskSkill; }  // over the cards; "End" lets it fade

  void SkillBlock(bool enable) { skillBlockMask->GetObject().SetActive(enable); }

 private:
  using CardModel = Model::GvgBattle::GvgBattleCardModel;
  struct UsedCard {
    int cardMstId{};
    bool isFromStage{}, isConfirmed{}, isPlayed{};
    float timeLeft{};
  };

  WIRED_TEMPLATE(GvgBattleSkillCardButtonView, deckCardPrefab);
  WIRED(GvgBattleSupplyCardButton, supplyCardButton);
  WIRED(Image, skillBlockMask);
  WIRED(Animator, autoModeMaskSkill);
  std::vector<Card> skillCardList;
  std::vector<UsedCard> usedCards;
  Pictures findPicture;
  TaskHandle deckRefreshAsync, deckAllRefreshAsync;
  int reloadDeckSp{};
  bool isDeckReloading{}, isSupplyCoolTime{};

  void OnUpdate() override;
  Routine DeckAllRefreshAsync(float waitTime, float delay);
  Routine DeckRefreshSkillAsync();
  const Card& AddCard(const CardModel& model);
  void CloseUp();
  bool PlayFromHand(int cardMstId) const;
  CardModel NextCard() const;
  bool ShowsActiveCards() const;
  void ReadAnew();
  void ShowSupply();
  void SwitchSupply();
};

}  // namespace Varek::View::GvgBattle
