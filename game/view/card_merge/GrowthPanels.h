#pragma once
#include "game/model/card_merge/CardPreMergeDataModel.h"
#include "game/view/card/CardBadges.h"
#include "game/view/card/CardValues.h"
#include "game/view/card/ExpGauges.h"
#include "game/view/card/skill/SkillValues.h"

// What the screens on which a card grows say about it: its level and stats in one panel, its skills in another. A panel
// shows the card as it is, or as a preview promises it, with everything marked that will be different.
namespace Varek::View::CardMerge {

class CardStatusPanel : public Component {
 protected:
  struct Stats {
    int attack{}, defence{}, magicAttack{}, magicDefence{};
  };

  void ShowCard(const CardModel& card);  // rarity, name and highest level
  void ShowStats(const Stats& now);
  void ShowAfterStats(const Stats& after, const Stats& now);
  static Stats StatsOf(const CardModel& card);

  WIRED(Image, rarityIcon);
  WIRED(CardName, cardName);
  WIRED(Card::LevelValue, levelValue);
  WIRED(Card::LevelMaxValue, levelMaxValue);
  WIRED(Card::StatusValue, statusValue);
  WIRED(Card::AfterStatusValue, afterStatusValue);
};

class CardMergeStatus : public CardStatusPanel {
 public:
  void Initialize(const CardModel& cardModel);
  void PreMerge(const CardPreMergeDataModel& preMergeDataModel, const CardModel& cardModel);

 private:
  WIRED(Card::AfterLevelValue, afterLevelValue);
  WIRED(Card::NextLevelExpValue, nextLevelExpValue);
  WIRED(Card::ExpPercentageGauge, experienceGauge);
};

// How far one skill is.
class SkillLevelRow : public Component {
 public:
  void Show(const CardModel::SkillProgress& now);
  void ShowAfter(const CardModel::SkillProgress& after, const CardModel::SkillProgress& now);
  // Without the way to the next level: the levels that a limit break opens, or whether an evolution changes the skill.
  void ShowLimitBreak(const CardModel::SkillProgress& now, std::optional<int> afterMaxLevel);
  void ShowEvolution(const CardModel::SkillProgress& skill, bool isEvolution);

 private:
  void ShowRest(const CardModel::SkillProgress& skill, int maxLevel, bool isAfter);

  WIRED(Card::QuestSkillLevelValue, levelValue);
  WIRED(Card::AfterQuestSkillLevelValue, afterLevelValue);
  WIRED(Card::QuestSkillMaxLevelValue, maxLevelValue);
  WIRED(Card::AfterQuestSkillMaxLevelValue, afterMaxLevelValue);
  WIRED(Card::QuestSkillResultValue, resultValue);
  WIRED(Card::ExpPercentageGauge, expGauge);
};

// The skills' panel, under a heading that names the kind of skill the card has.
class SkillStatusPanel : public Component {
 public:
  // The word for the skills of this kind of card.
  static std::string HeadingOf(CardType cardType);

 protected:
  // A nightmare's skills have no levels.
  class ArtNames : public Component {
   public:
    void Show(const CardModel& card);
    void Mark(bool isQuestArtEvolution, bool isGvgArtEvolution);

    WIRED(Card::ArtLimitBreakSkillNameValue, artLimitBreakSkillNameValue);

   private:
    WIRED(Card::ArtQuestSkillNameValue, artQuestSkillNameValue);
    WIRED(Card::ArtQuestSkillResultValue, artQuestSkillResultValue);
    WIRED(Card::ArtGvgSkillNameValue, artGvgSkillNameValue);
    WIRED(Card::ArtGvgSkillResultValue, artGvgSkillResultValue);
  };

  // Lays the panel out for the card, and has each skill's row filled.
  void ShowCard(const CardModel& card, const std::function<void(SkillLevelRow&, CardModel::SkillSlot)>& fill);

  WIRED(ArtNames, artSkillParts);

 private:
  WIRED(Text, skillHeadingText);
  WIRED(SkillLevelRow, questSkillParts);
  WIRED(SkillLevelRow, gvgSkillParts);
  WIRED(SkillLevelRow, gvgSupportSkillParts);
  WIRED(SkillLevelRow, questSupportSkillParts);
};

class CardMergeSkillStatus : public SkillStatusPanel {
 public:
  void Initialize(const CardModel& cardModel);
  void PreMerge(const CardPreMergeDataModel& cardPreMergeDataModel, const CardModel& cardModel);
};

// The card's level and stats in a popup, beside what they will be.
class CardMergeStatusParts : public Component {
 public:
  struct Values {
    int level{}, maxLevel{}, attack{}, defence{}, magicAttack{}, magicDefence{};
  };

  void SetCardMergeStatusView(const Values& now);
  void SetAfterCardMergeStatusView(const Values& now, const Values& after);
  void CardMergeStatusProtecterView();  // without attacks

 private:
  WIRED(Card::LevelValue, levelValue);
  WIRED(Card::LevelMaxValue, levelMaxValue);
  WIRED(Card::StatusValue, statusValue);
  WIRED(Card::AfterLevelValue, afterLevelValue);
  WIRED(Card::AfterLevelMaxValue, afterLevelMaxValue);
  WIRED(Card::AfterStatusValue, afterStatusValue);
};

}  // namespace Varek::View::CardMerge
