/*
 * Fills the rows that show a chosen card or support job and switches them between views. Init
 * writes the texts that stay the same and keeps what later calls need; SwitchViewParent then shows
 * the part for the current view and hides the others. For cards, SkillOf turns each kind of skill
 * into one common set of texts, which feeds both the short list and the detailed view. For support
 * jobs, the skill rows are built first and the whole content is then made high enough for them.
 */
#include "game/view/deck/selection/SelectedContents.h"

#include "engine/ui/layout/Layout.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/Copies.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Deck {

using Card::ShowPart;
using Model::Skill::SkillCategory;
using CardViewType = SelectedCardViewType;

// A default value means that there is no skill. Cost and range stay empty for auto and limit break
// skills.
struct CardSkillTexts {
  bool exists{};
  SkillCategory category{};
  std::string name, level, description, cost, range;
};

namespace {

constexpr TextKey deckCostFormat{51852}, totalPowerFormat{51853}, skillLevelFormat{50578}, dontReleaseText{51389},
    useSpText{19816}, attackRangeFormat{21179}, hasNotSkillCautionFormat{51851};
// Indexed by SelectedCardViewType, so the entries must keep the order of that enum.
constexpr TextKey viewNames[] = {{926510}, {926511}, {152}, {199}, {200}, {256}};

std::string LevelText(int level) { return skillLevelFormat(Format("{0,3}", level)); }

CardSkillTexts ActiveSkill(SkillCategory category, const std::string& name, int level, const std::string& description,
                           int sp, const std::string& range) {
  return {
      true, category, name, LevelText(level), description, useSpText() + std::to_string(sp), attackRangeFormat(range)};
}

// Gives an empty result for a skill the card lacks, and also for the Status and SkillList views,
// which is how SwitchViewParent hides the detail there.
CardSkillTexts SkillOf(const CardModel& card, CardViewType type) {
  if (type == CardViewType::Quest && card.HasQuestSkill())
    return ActiveSkill(SkillCategory::Quest, card.QuestSkillName(), card.QuestSkillLevel(),
                       card.QuestSkillDescription(), card.QuestSkillSp(), card.QuestSkillTypeLabel());
  if (type == CardViewType::Front && card.HasFrontSkill())
    return ActiveSkill(SkillCategory::Front, card.FrontSkillName(), card.FrontSkillLevel(),
                       card.FrontSkillDescription(), card.FrontSkillSp(), card.FrontSkillTypeLabel());
  if (type == CardViewType::Auto && card.HasAutoSkill())
    return {true, SkillCategory::Auto, card.AutoSkillName(), LevelText(card.AutoSkillLevel()),
            card.AutoSkillDescription()};
  if (type == CardViewType::LimitBreak && card.HasLimitBreakSkill()) {
    const int level = card.LimitBreakSkillLevel();
    // Level 0 means not released: the skill still counts as existing and shows its name and
    // description, with a notice in place of the level.
    return {true, SkillCategory::LimitBreak, card.LimitBreakSkillName(),
            level != 0 ? LevelText(level) : dontReleaseText(), card.LimitBreakSkillDescription()};
  }
  return {};
}

}  // namespace

void SelectedStats::Show(int attack, int defence, int magicAttack, int magicDefence) {
  attackValueText->SetText(ToStringExtand::ToStringWithComma(attack));
  defenceValueText->SetText(ToStringExtand::ToStringWithComma(defence));
  magicAttackValueText->SetText(ToStringExtand::ToStringWithComma(magicAttack));
  magicDefenceValueText->SetText(ToStringExtand::ToStringWithComma(magicDefence));
}

void SelectedSkillLine::Show(const CardSkillTexts& skill) {
  GetObject().SetActive(skill.exists);
  // The old texts may stay, since the line is hidden.
  if (!skill.exists) return;
  typeIconImage->SetSprite(LocalImageAssetProvider::GetSkillImage(static_cast<int>(skill.category)));
  nameText->SetText(skill.name);
  levelText->SetText(skill.level);
}

void SelectedSkillDetail::Show(const CardSkillTexts& skill) {
  GetObject().SetActive(skill.exists);
  line->Show(skill);
  // Set even when empty, so that an auto skill doesn't keep the cost and range of the skill viewed
  // before it.
  costText->SetText(skill.cost);
  attackRangeText->SetText(skill.range);
  descriptionText->SetText(skill.description);
}

std::string SelectedCardContent::NameOfView(CardViewType type) { return viewNames[static_cast<int>(type)](); }

// Must run before Id or SwitchViewParent, as both read cardModel. The card itself must not be
// null.
void SelectedCardContent::Init(const Ptr<CardModel>& card, const Ref<SceneObject>& popup) {
  cardModel = card;
  SetEventTarget(popup);
  // The card view gets the same target, so a tap on it reaches the popup as well.
  cardView->SetEventTarget(popup);
  cardView->InitializeDeckCardSelect(card);
  cardView->SwitchCardStatus(CardNumberViewType::Level);
  status->cardNameValueText->SetText(card->Name());
  status->cardCostText->SetText(deckCostFormat(card->DeckCost()));
  status->totalValueText->SetText(totalPowerFormat(ToStringExtand::ToStringWithComma(card->TotalPower())));
  status->stats->Show(card->Attack(), card->Defence(), card->MagicAttack(), card->MagicDefence());
  // The four lines take the enum values from Quest on: 2 Quest, 3 Front, 4 Auto, 5 LimitBreak.
  // Another order of the enum would put skills on the wrong lines.
  int type = static_cast<int>(CardViewType::Quest);
  for (const auto& line : skillList->lines) line->Show(SkillOf(*card, static_cast<CardViewType>(type++)));
}

void SelectedCardContent::SwitchViewParent(int viewType) {
  const auto type = static_cast<CardViewType>(viewType);
  const CardSkillTexts skill = SkillOf(*cardModel, type);
  ShowPart(status, type == CardViewType::Status);
  ShowPart(skillList, type == CardViewType::SkillList);
  skillDetail->Show(skill);
  // The caution belongs to the single-skill views alone. A card without a front skill shows it in
  // view 3, while views 0 and 1 never do.
  ShowPart(cautionText, type >= CardViewType::Quest && !skill.exists);
  cautionText->SetText(hasNotSkillCautionFormat(NameOfView(type)));
}

// Lists support skills that aren't acquired yet too, and tells them apart by SetAcquire: one
// released at level 10 counts as acquired from job level 10, not at 9.
void SupportJobSkillNonScrollListParts::Init(const CharacterModel& job) {
  DestroyCopies(jobDetailSkillList);
  for (const auto& ability : job.CharacterAbilityMstModelList()) {
    if (!ability.IsSupportJobSkill()) continue;
    const auto& row = jobDetailSkillList.emplace_back(AddCopy(jobShortDetailSkillPartsTemplate));
    row->SetJobAbilityTextBackgroundImage(ability->releaseLevel);
    row->SetJobDetailSkillValueText(ability->name, ability->effectValue < 0);
    row->SetAcquire(job.Level() >= ability->releaseLevel);
  }
  // Judged by the rows made, so a job that has only other abilities also shows the text for none.
  ShowPart(noneListVisibleParts, jobDetailSkillList.empty());
}

void SelectedSupportJobContent::Init(const Ptr<CharacterModel>& job, int hpBonusByDeckEditSupportJob,
                                     const Ref<SceneObject>& popup) {
  characterMstId = job->CharacterMstId();
  SetEventTarget(popup);
  supportJobParts->SetEventTarget(popup);
  // An empty role: neither base, edited nor selected, and with the level shown.
  supportJobParts->Initialize(job, {});
  supportJobNameValueText->SetText(job->Name());
  // The deck's bonus and the job's own health are added into one figure: 200 and 1050 give 1250.
  status->hpValueText->SetText(
      Format(LocalizationManager::LocalizeScript("HP：{0}"),
             ToStringExtand::ToStringWithComma(hpBonusByDeckEditSupportJob + job->SupportSkillHp())));
  status->stats->Show(job->SupportSkillPhysicalAttackPower(), job->SupportSkillPhysicalDefencePower(),
                      job->SupportSkillMagicalAttackPower(), job->SupportSkillMagicalDefencePower());
  supportJobPartsList->Init(*job);

  // Measured after the rows are made and at the list's present width. With 120 beside the skills
  // and 300 for them, a content 380 high grows to 420; if they need only 200, it stays at 380.
  // SwitchViewParent leaves this height alone, so it holds for both views.
  const SceneObject& skills = supportJobPartsList->GetObject();
  const float needed = heightBesideSkills + Layout::HeightWish(skills, skills.GetTransform().Size().x).preferred;
  const Vector2 size = GetObject().GetTransform().Size();
  GetObject().GetTransform().SetSize({size.x, std::max(size.y, needed)});
}

void SelectedSupportJobContent::SwitchViewParent(int viewType) {
  const bool isStatus = static_cast<SelectedSupportJobViewType>(viewType) == SelectedSupportJobViewType::Status;
  ShowPart(status, isStatus);
  ShowPart(supportJobPartsList, !isStatus);
}

}  // namespace Varek::View::Deck
