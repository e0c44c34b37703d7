// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/SkillParts.h"

#include "engine/core/Log.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Deck {

using Card::ShowPart;

// The level stands on the card, but which one counts depends on the skill's category. Whatever is
// neither Auto nor Quest falls through to the front level, so a new category would get that one
// without any error.
static int LevelOf(const CardDataModel& card, SkillCategory category) {
  if (category == SkillCategory::Auto) return card->autoSkillLevel;
  return category == SkillCategory::Quest ? card->questSkillLevel : card->frontSkillLevel;
}

// The master data has to be there, since its attribute and name are read first. The card is read
// only for the level, at the very end, and so only when there is a skill.
void SkillParts::Initialize(const CardDataModel& card, const CardMstModel& master,
                            const Model::Skill::SkillMstModel& skill) {
  // Only the attributes 1 to 3 have an icon here; with another value the image keeps the sprite it
  // had.
  if (const int attribute = master->attribute; attribute >= 1 && attribute <= 3)
    cardAttributeIconImage->SetSprite(LocalImageAssetProvider::GetAttributeImage(attribute));
  cardNameText->SetText(master->name);
  // Runs with and without a skill, so a row that is used again gets its numbers back.
  for (const auto* number : {&skillLevelValueText, &spValueText, &effectRangeValueText})
    ShowPart(*number, static_cast<bool>(skill));
  if (!skill) return;
  skillNameValueText->SetText(skill->name);
  spValueText->SetText(std::to_string(skill->sp));
  effectRangeValueText->SetText(std::to_string(skill->attackEffect));
  skillDescriptionText->SetText(skill->description);
  skillLevelValueText->SetText(std::to_string(LevelOf(card, skill.Category())));
}

// Sends placeholders through the same setters as real values. All the numbers are 99, and the
// gauge gets 99 of 100, so it stands at 99 percent.
void SettableSkillRow::Initialize() {
  constexpr int number = 99;
  const std::string words = LocalizationManager::LocalizeScript("ほげほげ");
  SetNameValueText(words);
  SetSpValueNumText(number);
  SetLeadTimeValueNumText(number);
  SetDurationTimeValueNumText(number);
  SetLevelValueNumText(number);
  SetLevelMaxValueNumText(number);
  SetNextLevelExpValueNumText(number);
  SetGaugeNormalBar(number, 100);
  SetDetailValueText(words);
}

// Turns a share into percent: 30 of 120 gives 25. A total of 0 gives 0 instead of a division by
// zero, and a negative number is logged and leaves the bar alone. A value above the total is not
// cut off here.
void SettableSkillRow::SetGaugeNormalBar(float value, float total) {
  if (value < 0 || total < 0) return Log::Error("値が存在いない");
  levelLine->skillExpGauge->SetExactPercent(total > 0 ? 100 * value / total : 0);
}

// Zero counts as no value, just like a negative number. With the suffix "/" a level of 5 becomes
// "5/", ready for the maximum that follows in its own text.
void SettableSkillRow::Show(Text& text, int number, const char* suffix) {
  if (number < 1)
    Log::Error(Card::noSuchValue);
  else
    text.SetText(std::to_string(number) + suffix);
}

// Chosen by the type of the piece: the limit is the same, but a TimeValue does its own writing
// from the seconds.
void SettableSkillRow::Show(Card::TimeValue& time, int seconds) {
  if (seconds < 1)
    Log::Error(Card::noSuchValue);
  else
    time.Write(seconds);
}

}  // namespace Varek::View::Deck
