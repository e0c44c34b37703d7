// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/config/ViewDefine.h"
#include "game/view/card/CardBadges.h"
#include "game/view/card/CardValues.h"
#include "game/view/card/skill/SkillDetailParts.h"

// Values, marks and rows of a card, for layouts.
namespace Varek::View::Card {

// Gives values, marks and skill rows of a card types of their own. The first five add a named
// setter to ValueText, which picks the look that suits the value. The classes after them are views
// with wired parts, and their setters decide what shows.
struct EvolutionMaterialCount : ValueText {
  void SetEvolutionMaterialCountValueView(int count) { Show(count, Plain); }
};
struct AfterCardName : ValueText {
  void SetAfterCardNameValueView(const std::string& name) { ShowRisen(name); }
};
struct AfterCostMoneyValue : ValueText {
  void SetAfterMoneyValueView(int money) { Show(money, Risen); }
};
struct AfterExperienceValue : ValueText {
  void SetAfterExperienceyValueView(int experience) { Show(experience, Risen); }
};
// Passes a colour of its own instead of the Risen look that cost and experience use.
struct AfterMedalValue : ValueText {
  void SetMedalValueView(int medals) { ShowUnlessZeroIn(ViewDefine::BaseRedColor, medals); }
};

// Picks an icon by its place in the list, so the order of the wired icons must follow the rarity
// numbers.
class RarityIcon : public Component {
 public:
  void SetRarityIconTypeView(int rarityType);

 private:
  WIRED_LIST(Image, rarityIconList, 8);  // from 0 on, which is no rarity
};

// A sample of a base card, which starts with fixed numbers.
class BaseCardView : public Component {
 public:
  void Initialize();
  void SetBaseCardLevelValueNumText(int cardLevelValueNum);
  void SetBaseCardLimitBreakValueText(int cardLimitBreakValueNum);
  void SetBaseCardImage(const std::string& cardImageString) {}

 protected:
  // Replaces whatever was set before the start with level 77 and 2 limit breaks, so set real
  // values afterwards.
  void OnStart() override { Initialize(); }

 private:
  WIRED(Image, baseCardImage);
  WIRED(Text, baseCardLimitBreakValueText);
  WIRED(Text, baseCardLevelValueText);
};

using CardDetailQuestSkillDetailParts = SkillRow;
using CardDetailGvgSkillDetailParts = SkillRow;
using CardDetailGvgSupportSkillDetailParts = SkillRow;
using CardDetailQuestSupportSkillDetailParts = SkillRow;

// Shows the skills of one card in one of three arrangements. Each setter chooses the arrangement
// anew, so callers can switch between them without clearing anything.
class CardDetailSkillDetailParts : public Component {
 public:
  void SetWeaponSkillDetailView(const WeaponSkills& skills);
  void SetProtectorSkillDetailView(const SkillRowValues& skill);
  void SetArtSkillDetailView(const ArtSkills& arts);

 private:
  // Must run before a setter turns on an optional row, because it hides the GvG support row again.
  void ShowRows(bool isProtector, bool isWeapon);

  // All four row types are aliases of SkillRow, so the compiler won't notice if two of them are
  // swapped.
  WIRED(CardDetailQuestSkillDetailParts, cardDetailQuestSkillDetailParts);
  WIRED(CardDetailQuestSupportSkillDetailParts, cardDetailQuestSupportSkillDetailParts);
  WIRED(Image, punctuationLine001);
  WIRED(CardDetailGvgSkillDetailParts, cardDetailGvgSkillDetailParts);
  WIRED(Image, punctuationLine002);
  WIRED(CardDetailGvgSupportSkillDetailParts, cardDetailGvgSupportSkillDetailParts);
};

}  // namespace Varek::View::Card
