/*
 * Builds the rows of a job's ability list and fits their heights. JobSkillListParts::Init drops
 * the old rows, then adds one for the awakening, if there is one, and one for each ability. A row
 * gets its width first, then its kind and level, then its name, which may make it taller, and last
 * its paleness. SetPreferredHeight measures the finished rows and so belongs after Init.
 */
#include "game/view/job/JobSkillListParts.h"

#include "engine/core/Log.h"
#include "engine/ui/layout/LayoutElements.h"
#include "game/config/ViewDefine.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/card/ValueText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Job {

using Card::ShowPart;
using Card::ValueText;

namespace {
constexpr float skillTypeBaseFontSize = 22, skillTypeSupportFontSize = 20;
constexpr float awakeningTextCheckTwoLinePreferredHeight = 50, awakeningTextTwoLinePreferredHeight = 90;
constexpr const char* drawbackColor = "a54410ff";
}  // namespace

// Levels start at 1. A lower one is logged and leaves the old text, and the result tells the
// caller to stop.
bool JobShortDetailSkillParts::ShowLevel(int level) {
  if (level < 1) {
    Log::Error("{}", Card::noSuchValue);
    return false;
  }
  jobDetailSkillLevelValueText->SetText(ValueText::Grouped(level));
  return true;
}

bool JobShortDetailSkillParts::ShowName(const std::string& name, bool isMinus) {
  if (!ValueText::Accepts(name)) return false;
  jobDetailSkillValueText->SetText(isMinus ? ViewDefine::ColorText(name, drawbackColor) : name);
  return true;
}

void JobDetailSkillParts::SetJobAbilityTextBackgroundImage(Ability::AbilitySkillType type, int level) {
  using Type = Ability::AbilitySkillType;
  // The type is tested first, so a refused type leaves the old level in place too. A refused level
  // in turn leaves the background as it was.
  if (!ValueText::Accepts({static_cast<int>(type)}) || !ShowLevel(level)) return;
  if (type == Type::Common) return ShowKind(Kind::Common, LocalizationManager::LocalizeScript("共通"));
  if (type == Type::Job) return ShowKind(Kind::Job, LocalizationManager::LocalizeScript("ジョブ"));
  if (Ability::IsSupportJobSkill(type))
    return ShowKind(Kind::Support, LocalizationManager::Localize(52016, "サポート"));
  // Unknown is 4, one past the last of the four backgrounds, so ShowKind hides them all and the
  // label becomes empty.
  ShowKind(Kind::Unknown, {});
}

void JobDetailSkillParts::SetJobAwakeningAbilityTextBackgroundImage() {
  ShowKind(Kind::Awakening, LocalizationManager::LocalizeScript("共通"));
  jobDetailSkillContentNameText->SetText(LocalizationManager::Localize(52858, "覚醒"));
}

void JobDetailSkillParts::ShowKind(Kind kind, const std::string& label) {
  // The enum's order is the order of the images: Support is 2, so only the third image is shown.
  for (int i = 0; const auto& image : backGroundImages) ShowPart(image, i++ == static_cast<int>(kind));
  jobDetailSkillTypeNameValueText->SetText(label);
  jobDetailSkillTypeNameValueText->SetFontSize(kind == Kind::Support ? skillTypeSupportFontSize
                                                                     : skillTypeBaseFontSize);
  ShowPart(jobDetailSkillContentNameText, kind == Kind::Awakening);
  ShowPart(jobDetailSkillLevelText, kind != Kind::Awakening);
  ShowPart(jobDetailSkillLevelValueText, kind != Kind::Awakening);
}

void JobDetailSkillParts::SetJobDetailSkillValueText(const std::string& name, bool isMinus) {
  // The height is asked for after the name is set, because it depends on the text. While the
  // support skill content isn't available, the row keeps its height here.
  if (ShowName(name, isMinus) && ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsSupportSkill))
    GrowTo(jobDetailSkillValueText->PreferredHeight());
}

void JobDetailSkillParts::SetJobDetailAwakeningSkillValueText(const std::string& name, bool isMinus) {
  SetJobDetailSkillValueText(name, isMinus);
  // A name higher than 50 brings the row to at least 90, whether or not the call above has let it
  // grow; a name of 40 changes nothing here.
  if (jobDetailSkillValueText->PreferredHeight() > awakeningTextCheckTwoLinePreferredHeight)
    GrowTo(awakeningTextTwoLinePreferredHeight);
}

// Only ever raises the height: a row of 60 that is asked for 48 stays at 60.
void JobDetailSkillParts::GrowTo(float height) {
  Transform& row = GetObject().GetTransform();
  row.SetSize({row.Size().x, std::max(row.Size().y, height)});
}

void JobDetailSkillParts::SetSkillUpResultValueText(const Ability& ability,
                                                    const CharacterAbilitySpecialEffectMstModel& effect) {
  using enum Ability::AbilityEffectType;
  if (!jobDetailSkillUpResultValueText) return;
  const auto type = static_cast<Ability::AbilityEffectType>(ability->effectType);
  // The raise is added to the ability's own value, so whole amounts of 10 and 5 read "15%UP" for
  // the two percentage types and "+15" for the others.
  const std::string value = std::to_string(ability->effectValue + effect->addEffectValue);
  jobDetailSkillUpResultValueText->SetText(type == SupportJobSkill || type == PercentageUp ? value + "%UP"
                                                                                           : "+" + value);
}

void JobSkillListParts::Init(const Ptr<CharacterModel>& job, const CharacterModel::Abilities& abilities,
                             const std::vector<JobAwakeningAbilityMstModel>& awakeningAbilities) {
  // Without this a second Init would append to the rows of the previous job.
  DestroyCopies(rows);
  // Stops a scroll still in motion, which could otherwise carry the list away from the position
  // set next.
  scrollRect->StopMovement();
  scrollRect->SetNormalizedPosition({0, 1});
  ShowPart(emptyText, abilities.empty());
  if (abilities.empty() || !job) return;
  if (!awakeningAbilities.empty()) {
    auto& row = AddRow();
    row.SetJobAwakeningAbilityTextBackgroundImage();
    // Only the first awakening ability gets a row, even if several are given.
    row.SetJobDetailAwakeningSkillValueText(awakeningAbilities[0]->name, false);
    row.SetAcquire(job->IsJobAwakening());
  }
  for (const auto& ability : abilities) {
    auto& row = AddRow();
    row.SetJobAbilityTextBackgroundImage(ability.SkillType(), ability->releaseLevel);
    // A negative effect value marks a drawback, and the name is coloured for it.
    row.SetJobDetailSkillValueText(ability->name, ability->effectValue < 0);
    // Reaching the level is enough: an ability released at 20 is pale at 19 and full at 20.
    row.SetAcquire(job->Level() >= ability->releaseLevel);
  }
}

// A row has its width at once, as its height depends on that.
JobDetailSkillParts& JobSkillListParts::AddRow() {
  // The reference is to the row itself and not to its entry in the vector, so it stays good when
  // more rows are added.
  auto& row = *rows.emplace_back(AddCopy<JobDetailSkillParts>(rowTemplate, scrollRect->Content().Get()));
  Transform& place = row.GetObject().GetTransform();
  place.SetSize({scrollRect->Content()->GetTransform().Size().x, place.Size().y});
  return row;
}

void JobSkillListParts::SetPreferredHeight(float minHeight, float maxHeight) {
  const auto element = GetComponent<LayoutElement>();
  if (!element) return;
  // Rows that were just added have to be laid out before the content's height is right. With
  // bounds of 100 and 300, a content of 420 asks for 300 and one of 60 for 100; minHeight must not
  // exceed maxHeight.
  Layout::Update(*scrollRect->Content());
  element->SetPreferredHeight(std::clamp(scrollRect->Content()->GetTransform().Size().y, minHeight, maxHeight));
}

}  // namespace Varek::View::Job
