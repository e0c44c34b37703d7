#pragma once
#include "game/event_handler/quest_out_battle/QuestStandByEvents.h"
#include "game/model/deck/DeckModel.h"
#include "game/model/quest_out_battle/reward/QuestRewardModels.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/scroll/ScrollSnapSelector.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/deck/status/DeckPowerView.h"
#include "game/view/quest_out_battle/WeaponSpecialEffectViews.h"
#include "game/view/quest_out_battle/party/QuestDeckButtons.h"
#include "game/view/quest_out_battle/party/QuestStandByButtons.h"

// The decks from which the player chooses before a battle.
namespace Varek::View::QuestOutBattle {

// What tells of a deck's special effects at a stage.
struct StageBonuses {
  int questAreaMstId{};
  JobParts::AreaJobs areaJobs;
  std::vector<QuestUnitCardBonusRewardModel> cards;
  std::optional<std::vector<int>> bonusCharacterMstIds;  // in a guild's battle against a boss, in place of the cards
};

// One deck's page.
class QuestSelectDeckList : public Component {
 public:
  void SetDeckData(const Ptr<DeckModel>& deck, const StageBonuses& bonuses);
  void SetDeckDataForTutorial(const Ptr<DeckModel>& deck);
  int GetDeckDataId() const { return deckDataId; }
  int GetDeckCharacterUniqueId() const { return characterUniqueId; }

  WIRED(JobParts, jobParts);

 private:
  WIRED(Text, deckNameValueText);
  WIRED(DeckPowerView, power);
  WIRED(QuestDeckDetailButton, questDeckDetailButton);
  WIRED(WeaponSpecialEffectButtonView, weaponSpecialEffectButtonView);
  int deckDataId{}, characterUniqueId{};
};

// The deck that a stage prescribes.
class QuestFixSelectDeckView : public Component {
 public:
  void SetView(const FixedDeckInfo& info, const CharacterMstModel& job);
  void SetJobImage(const CharacterMstModel& job);
  int GetDeckDataId() const { return 0; }

 private:
  WIRED(Image, jobImage);
  WIRED(Text, deckNameText);
  WIRED(DeckPowerView, power);
  WIRED(QuestDeckDetailButton, selectDeckDetailButton);
  PictureLoad iconLoad;
};

// The last page, while the player may have another deck.
class QuestNewDeckPage : public Component {
  WIRED(TransitionSceneButton, createNewDeckButton);
};

// All pages, and the start button that follows them.
class QuestSelectDeckScrollView : public Component {
 public:
  static constexpr int ENDING_CHAR_UNIQUEID = 1;  // the only one who may play the ending

  void SetInitializeView(int selectedIndex, const std::vector<Ptr<DeckModel>>& decks, const StageBonuses& bonuses,
                         bool isMaxDeckCount, bool isEndingQuest = false);
  // Both are 0 behind the last deck.
  int GetDeckDataId(int index) const { return HasDeck(index) ? deckList[index]->GetDeckDataId() : 0; }
  int GetDeckCharacterUniqueId(int index) const {
    return HasDeck(index) ? deckList[index]->GetDeckCharacterUniqueId() : 0;
  }
  void SetStartButtonActive(bool flag);
  void CheckEndingCharacter(int selectedIndex);
  void SetStartButtonPosition();  // where no laps are offered beside it
  static void MoveToMiddle(const Component& startButton);

  WIRED(ScrollSnapSelector, selectDeckScrollSnapSelector);
  WIRED(Button, startOffButton_Ending);

 private:
  bool HasDeck(int index) const { return index >= 0 && index < std::ssize(deckList); }

  WIRED(QuestStartButtonButton, startOnButton);
  WIRED(Text, startOffButton);
  WIRED_TEMPLATE(QuestSelectDeckList, selectDeckList);
  WIRED_TEMPLATE(QuestNewDeckPage, newDeckPage);
  std::vector<Ref<QuestSelectDeckList>> deckList;
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestFixSelectDeckView;
using View::QuestOutBattle::QuestSelectDeckList;
using View::QuestOutBattle::QuestSelectDeckScrollView;
}  // namespace Varek
