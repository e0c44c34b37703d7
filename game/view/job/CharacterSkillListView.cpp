/*
 * Builds a column of ability rows and marks which of them the job has reached. The Init methods
 * narrow down the abilities and pass them to Fill, which throws away the old rows, makes new ones
 * and lets UpdateList set badge, check mark and text shade. Rows and stored abilities are paired
 * by index. An empty ability list stands for the awakening case, whose single row is added after
 * Fill. UpdateList can be called again with another level without building the rows anew.
 */
#include "game/view/job/CharacterSkillListView.h"

#include "engine/core/Log.h"
#include "engine/ui/CanvasGroup.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Job {

namespace {
// Written without the leading #, which SetName puts in front; the last two digits are the opacity.
constexpr const char* drawbackColor = "a54410ff";
constexpr float lockedAlpha = 0.4f;
}  // namespace

void JobSkillParts::SetJobSkillMergeConfirmView(const std::string& name, int level, bool isMinus,
                                                const std::string& labelColor) {
  // Level 0 is accepted. A refused row stays in the list with the texts of its prefab.
  if (name.empty() || level < 0) return Log::Error("値が存在しない");
  SetName(name, isMinus, labelColor);
  jobSkillLevelValueText->SetText(LocalizationManager::LocalizeScript("JLv.") + std::to_string(level));
}

void JobSkillParts::SetJobAwakeningSkillMergeConfirmView(const std::string& name, bool isMinus,
                                                         const std::string& labelColor) {
  if (name.empty()) return Log::Error("値が存在しない");
  SetName(name, isMinus, labelColor);
  jobSkillLevelValueText->GetObject().SetActive(false);
  const Text& text = *jobSkillNameValueDarkText;
  // Measured only now because the height depends on the text that SetName has just set. The dark
  // text speaks for both, as they hold the same string.
  if (text.PreferredHeight() > text.GetObject().GetTransform().Size().y) MakeRoomForTwoLines();
}

void JobSkillParts::SetName(const std::string& name, bool isMinus, const std::string& labelColor) {
  // A drawback's colour wins over the label's. With no drawback and an empty label colour the name
  // goes in without a tag.
  const std::string color = isMinus ? drawbackColor : labelColor;
  const std::string text = color.empty() ? name : fmt::format("<color=#{}>{}</color>", color, name);
  jobSkillNameValueDarkText->SetText(text);
  jobSkillNameValueLightText->SetText(text);
}

void JobSkillParts::MakeRoomForTwoLines() {
  for (Text* text : {jobSkillNameValueDarkText.Get(), jobSkillNameValueLightText.Get()}) {
    TextStyle style = text->Style();
    // Fitting and truncation are switched off so that the name can run on to a second line at its
    // full size.
    style.fitsBox = style.isTruncated = false;
    style.lineSpacing = awakeningTextTwoLineSpecing;
    text->SetStyle(style);
  }
  Transform& row = GetObject().GetTransform();
  // Doubles whatever height the row has now: 40 becomes 80, and a second call would make it 160.
  row.SetSize({row.Size().x, row.Size().y * 2});
}

void JobSkillParts::SetJobSkillListView(bool isCheck, AbilitySkillType type, bool showCheckIcon) {
  // Support is tested last and overrides the common or job kind.
  const Kind own = type == AbilitySkillType::Common ? Kind::Common : Kind::Job;
  SetBadge(CharacterAbilityMstModel::IsSupportJobSkill(type) ? Kind::Support : own, isCheck, showCheckIcon);
}

void JobSkillParts::SetJobAwakeningSkillListView(bool isCheck, bool showCheckIcon) {
  SetBadge(Kind::Awakening, isCheck, showCheckIcon);
}

void JobSkillParts::SetBadge(Kind kind, bool isAcquired, bool showCheckIcon) {
  // The order of Kind has to match the order of the wired badges, since the value is used as the
  // index.
  for (size_t i = 0; i < badges.size(); i++) badges[i]->GetObject().SetActive(i == static_cast<size_t>(kind));
  badges.at(static_cast<size_t>(kind))
      ->GetObject()
      .NeedComponent<CanvasGroup>()
      ->SetAlpha(isAcquired ? 1 : lockedAlpha);
  showsCheck = showCheckIcon;
  // Applies the new showsCheck while keeping the present check state and text shade.
  SetCheck(isChecked, jobSkillNameValueLightText->GetObject().IsActiveSelf());
}

void JobSkillParts::SetCheck(bool isCheck, bool isLight) {
  isChecked = isCheck;
  // At most one of the two icons is on, and neither when checks are not shown.
  checkIconOnImage->GetObject().SetActive(showsCheck && isCheck);
  checkIconOffImage->GetObject().SetActive(showsCheck && !isCheck);
  jobSkillNameValueLightText->GetObject().SetActive(isLight);
  jobSkillNameValueDarkText->GetObject().SetActive(!isLight);
}

int CharacterSkillListView::InitAll(const Abilities& abilities, int level, bool dark, bool showCheck) {
  return Fill(abilities, level, dark, showCheck, {});
}

int CharacterSkillListView::InitAcquired(const Abilities& abilities, int level, bool dark, bool showCheck) {
  // The lowest int as the starting level leaves only the upper bound at work.
  return InitRangeAcquired(abilities, {}, std::numeric_limits<int>::min(), level, dark, showCheck);
}

int CharacterSkillListView::InitRangeAcquired(const Abilities& abilities, const Ptr<Model::Character::CharacterModel>&,
                                              int beforeLevel, int afterLevel, bool dark, bool showCheck,
                                              const std::string& labelColor) {
  Abilities brought = abilities;
  // The lower bound is left out and the upper one is kept: from 10 to 20, an ability of level 10
  // is dropped, while those of 11 and 20 stay.
  std::erase_if(brought, [&](auto& one) { return one->releaseLevel <= beforeLevel || one->releaseLevel > afterLevel; });
  return Fill(std::move(brought), afterLevel, dark, showCheck, labelColor);
}

int CharacterSkillListView::InitRangeAcquired(const std::vector<JobAwakeningAbilityMstModel>& abilities, int afterLevel,
                                              bool dark, bool showCheck, const std::string& labelColor) {
  // Clears the rows and empties the stored abilities, which is how UpdateList knows that the row
  // added below is an awakening's.
  Fill({}, afterLevel, dark, showCheck, {});
  if (abilities.empty()) return 0;
  AddRow().SetJobAwakeningSkillMergeConfirmView(abilities[0]->name, abilities[0]->effectValue < 0, labelColor);
  UpdateList(afterLevel, dark);
  return 1;
}

int CharacterSkillListView::Fill(Abilities abilities, int level, bool dark, bool showCheck,
                                 const std::string& labelColor) {
  ClearList();
  showCheckIcon = showCheck;
  abilityMstItr = std::move(abilities);
  // A row is added even if its name is refused, so row i still belongs to ability i.
  for (const auto& ability : abilityMstItr)
    AddRow().SetJobSkillMergeConfirmView(ability->name, ability->releaseLevel, ability->effectValue < 0, labelColor);
  UpdateList(level, dark);
  return static_cast<int>(abilityMstItr.size());
}

JobSkillParts& CharacterSkillListView::AddRow() {
  const auto row = jobSkillPartsList.emplace_back(Instantiate<JobSkillParts>(jobSkillListPrefab, &GetObject()));
  row->GetObject().SetActive(true);
  return *row;
}

void CharacterSkillListView::UpdateList(int level, bool dark) {
  for (size_t i = 0; i < jobSkillPartsList.size(); i++) {
    JobSkillParts& row = *jobSkillPartsList[i];
    // The awakening test comes first and spares the lookup, as there is no ability to index then.
    const bool isAwakening = abilityMstItr.empty(), isAcquired = isAwakening || level >= abilityMstItr[i]->releaseLevel;
    if (isAwakening) row.SetJobAwakeningSkillListView(true, showCheckIcon);
    if (!isAwakening) row.SetJobSkillListView(isAcquired, abilityMstItr[i].SkillType(), showCheckIcon);
    // An acquired ability gets the light text on a dark background and the dark text on a light
    // one; a locked one gets the opposite.
    if (dark)
      row.SetAcquiredCheckJobSkillViewDarkBack(isAcquired);
    else
      row.SetAcquiredCheckJobSkillViewLightBack(isAcquired);
  }
}

void CharacterSkillListView::ClearList() {
  for (const auto& row : std::exchange(jobSkillPartsList, {})) row->GetObject().DestroyNow();
}

}  // namespace Varek::View::Job
