/*
 * Fills the areas below a card's name: skills, arts, set and story. Each Show, like the story's
 * Init, is written to be called again for the next card, so it also hides or clears what the
 * earlier card may have left. A part is left out if the card has nothing for it, which is told by
 * a Has method, an empty name or an empty optional.
 */
#include "game/view/card_detail/CardDetailAreas.h"

#include "engine/data/Text.h"

namespace Varek::View::CardDetail {

using Card::ShowPart;

void SkillButton::Show(const std::string& name, int level) {
  ShowName(name, true);
  skillLevelValue->SetQuestSkillLevelValueView(level);
}

void SkillButton::ShowUnreleased(const std::string& name) { ShowName(name, false); }

// The level and the unreleased text take turns, so exactly one of them is visible. The button
// itself is switched on here, because CardSkillParts hides its buttons beforehand.
void SkillButton::ShowName(const std::string& name, bool isReleased) {
  GetObject().SetActive(true);
  skillNameValue->SetQuestSkillNameValueView(name);
  ShowPart(skillLevelValue, isReleased);
  ShowPart(unreleasedText, !isReleased);
}

void CardSkillParts::Show(const CardModel& card) {
  // All rows are hidden first; those that the card has are then switched on again by Show. Without
  // this a skill of the earlier card would stay visible.
  for (const auto* row : {&questSkill, &gvgSkill, &gvgSupportSkill, &questSupportSkill, &limitBreakSkill})
    ShowPart(*row, false);
  if (card.HasQuestSkill()) questSkill->Show(card.QuestSkillName(), card.QuestSkillLevel());
  if (card.HasFrontSkill()) gvgSkill->Show(card.FrontSkillName(), card.FrontSkillLevel());
  if (card.HasAutoSkill()) gvgSupportSkill->Show(card.AutoSkillName(), card.AutoSkillLevel());
  if (card.HasProtectorSkill()) questSupportSkill->Show(card.ProtectorSkillName(), card.ProtectorSkillLevel());
  if (!card.HasLimitBreakSkill()) return;
  // At level 0 the card has the skill but can't use it yet, so the name appears with the
  // unreleased text in place of a level.
  if (card.LimitBreakSkillLevel() == 0)
    limitBreakSkill->ShowUnreleased(card.LimitBreakSkillName());
  else
    limitBreakSkill->Show(card.LimitBreakSkillName(), card.LimitBreakSkillLevel());
}

// Sets all the headings each time, so a button can change its type without keeping an old one.
// Only limit break has an icon besides its heading.
void ArtSkillButton::SetArtSkillTypeView(ArtSkillType artType) {
  ShowPart(questSkillNameHeading, artType == ArtSkillType::Story);
  ShowPart(gvgSkillNameHeading, artType == ArtSkillType::Gvg);
  ShowPart(limitBreakSkillIcon, artType == ArtSkillType::LimitBreak);
  ShowPart(limitBreakSkillNameHeading, artType == ArtSkillType::LimitBreak);
}

void ArtParts::Show(const CardModel& card) {
  // An empty name stands for a missing art and makes ShowArt hide the button.
  ShowArt(ArtSkillType::Story, card.HasQuestArt() ? card.QuestArtName() : "");
  ShowArt(ArtSkillType::Gvg, card.HasGvgArt() ? card.GvGArtName() : "");
  ShowArt(ArtSkillType::LimitBreak, card.GetLimitBreakArtSkillName(0));
  // The last button is the one for LimitBreak, index 2 of the three. A count of 0 shows its mark
  // for an unopened skill.
  artSkillButtonList.back()->SetArtLimitBreakSkillLevelText(card.LimitBreakCount());
}

void ArtParts::ShowArt(ArtSkillType type, const std::string& name) {
  // The enum's value serves as the index: Story 0, Gvg 1, LimitBreak 2. A type beyond the list
  // would make at() throw.
  const auto& button = artSkillButtonList.at(static_cast<size_t>(type));
  ShowPart(button, !name.empty());
  if (name.empty()) return;
  button->SetArtSkillTypeView(type);
  button->SetArtSkillNameValueText(name);
}

// Looks up the set by the card's series id and copies its four part names, with the skill that the
// set grants. The result is empty if no set is found.
std::optional<EffectSeries> EffectSeries::Of(const CardModel& card) {
  const auto set = SetEffectSeriesMstModelRepository::GetContainsSetEffectSeriesId(card.SetEffectSeriesId());
  if (!set) return {};
  return EffectSeries{set->headName, set->armName, set->breastName, set->footName,
                      Model::Skill::SkillMstModelRepository::GetBySkillId(set->skillMstId)};
}

void SeriesParts::Show(const std::optional<EffectSeries>& effectSeries) {
  ShowPart(noSeriesText, !effectSeries);
  // Cleared before the early return, so that a card without a set doesn't keep the texts of the
  // last one.
  seriesNameValueText->SetText("");
  seriesDetailValueText->SetText("");
  for (const auto& name : seriesProtectorNameValueTextList) ShowPart(name, effectSeries.has_value());
  if (!effectSeries) return;
  const auto& [head, arm, breast, foot, skill] = *effectSeries;
  SetSeriesNameValueText(skill.OrBlank().name);
  SetSeriesDetailValueText(skill.OrBlank().description);
  // The names are listed in the order of the wired texts, so place 0 is the head and place 3 the
  // foot.
  for (int place = 0; const auto& name : {head, arm, breast, foot}) SetSeriesProtectorName(place++, true, name);
}

// The text is the heading of the first step, on two lines.
static std::string TitleOf(int number) {
  const auto lines = Split(LocalizationManager::Localize(20612), "\n");
  // If the text doesn't split into exactly two lines, a plain label is used: step 3 gives
  // "WeaponStory.3". Otherwise the 0 in the first line is replaced by the number, and the second
  // line is dropped.
  return lines.size() == 2 ? Replace(lines[0], "0", std::to_string(number)) : "WeaponStory." + std::to_string(number);
}

void CardStoryParts::Init(const CardStory& story) {
  // Scrolling is stopped before the page is put back to its start; leftover movement would
  // otherwise carry the new story away from there.
  StopMovement();
  page->GetObject().GetTransform().SetAnchoredPosition({});
  page->storyValueText->SetText(story.OpenText());
  const auto next = story.NextNumber();
  // When no step is left to open, the hint is hidden and the return keeps the empty number from
  // being read.
  ShowPart(page->storyLockValueParts, next.has_value());
  if (!next) return;
  page->storyLockValueParts->storyLockTitleText->SetText(TitleOf(*next));
  page->storyLockValueParts->storyLockValueText->SetText(story.GetCondition());
}

}  // namespace Varek::View::CardDetail
