/*
 * Runs the two popups that narrow down a battle's log, one by groups of lines and one by members.
 * On opening, SetData reads the stored choice and marks the buttons or rows with it. Taps change
 * only the popup's own state; OK writes that state back through StoredValueBase. The callback
 * takes no arguments, so whoever is called reads the new choice from there.
 */
#include "game/view/gvg_result/GvgHistoryFilterPopups.h"

#include "engine/data/Format.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GvgResult {

PREFAB("Popup/GvgHistory/GvgHistoryLogFilterPopupParts", GvgHistoryLogFilterPopupParts);
PREFAB("Popup/GvgHistory/GvgHistoryMemberListPopupParts", GvgHistoryMemberListPopupParts);

// --- Which lines

void GvgHistoryLogFilterPopupParts::OnCreate() {
  // The row reports only which group was tapped, so the new state is the opposite of what its
  // button shows now.
  logFilterButtonViewList->onTap.Add([this](int group) {
    OnFilterButtonClicked(static_cast<GvgHistoryLogGroupType>(group), !logFilterButtonViewList->IsOn(group));
  });
  resetButton->onClick.Add([this] { OnResetButtonClicked(); });
  okButton->onClick.Add([this] { OnOKButtonClick(); });
}

bool GvgHistoryLogFilterPopupParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  okButton->SetAction(given->callBack);
  CheckAndRunOldVersionProcess();
  // The stored choice is applied to each button, on or off, so nothing is left over from an
  // earlier opening.
  const auto chosen = StoredValueBase::GetValue<GvgHistoryLogFilterValue>();
  for (const int group : logFilterButtonViewList->Values())
    OnFilterButtonClicked(static_cast<GvgHistoryLogGroupType>(group), chosen.IsChosen(group));
  return true;
}

// Before there were support skills, one kind of help stood for all.
void GvgHistoryLogFilterPopupParts::CheckAndRunOldVersionProcess() {
  // While support skills are not available, the assist button gets the general caption and the
  // support group is not offered. GvgHistoryList::GetFilteredReadableText makes the matching
  // change to the groups of the lines.
  if (ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsSupportSkill)) return;
  constexpr TextKey anyHelp{20815};
  if (const auto help = logFilterButtonViewList->ButtonOf(static_cast<int>(GvgHistoryLogGroupType::AutoAssist)))
    help->labelText->SetText(anyHelp());
  logFilterButtonViewList->SetOffered(static_cast<int>(GvgHistoryLogGroupType::AutoSupport), false);
}

void GvgHistoryLogFilterPopupParts::OnFilterButtonClicked(GvgHistoryLogGroupType type, bool isOn) {
  // A group without a button is passed over.
  if (const auto button = logFilterButtonViewList->ButtonOf(static_cast<int>(type))) button->SetOn(isOn);
}

// Turns the buttons off without storing anything; the former choice stands until OK is tapped.
void GvgHistoryLogFilterPopupParts::OnResetButtonClicked() {
  for (const auto& button : logFilterButtonViewList->buttons) button->SetOn(false);
}

void GvgHistoryLogFilterPopupParts::SetOKButtonVisibled() {
  okButton->SetInteractable(
      std::ranges::any_of(logFilterButtonViewList->buttons, [](const auto& button) { return button->IsOn(); }));
}

void GvgHistoryLogFilterPopupParts::OnOKButtonClick() const {
  GvgHistoryLogFilterValue chosen;
  for (const int group : logFilterButtonViewList->Values())
    if (logFilterButtonViewList->ButtonOf(group)->GetObject().IsActiveSelf())
      chosen.logGroupVisibilityDic[group] = logFilterButtonViewList->IsOn(group);
  StoredValueBase::SetValue(chosen);
}

// --- A member

void GvgHistoryGuildMemberList::Initialize(const GvgHistoryGuildMemberModel& model, int listIndex) {
  constexpr TextKey rank{19597};
  memberButton->SetParams(listIndex, model.userId);
  userNameText->SetText(WithoutEffect(model.name));
  levelText->SetText(rank() + "." + std::to_string(model.level));
  totalPowerText->SetText(ToStringExtand::ToStringWithComma(model.totalPower));
  maxHpText->SetText(ToStringExtand::ToStringWithComma(model.maxHp));
  // Rows are filled again on every refresh, for instance after a tap on a member. When the job is
  // the same as before, its picture is kept, which spares a new load and a flicker.
  if (std::exchange(shownJob, model.characterMstId) == model.characterMstId) return;
  // The old picture and a load still under way belong to another job. Both go before the lookup,
  // so that an unknown job shows no picture instead of the wrong one.
  jobImage->SetSprite({});
  jobLoad.Stop();
  const auto job = CharacterMstModelRepository::GetByCharacterMstId(model.characterMstId);
  if (!job) return;
  jobLoad.Start(
      this,
      AssetBundle::Character::CharacterAssetLoader::LoadCharacterIconSprite(job->resourceName, job->assetBundleName),
      jobImage);
}

void GvgHistoryGuildMemberList::SetSelectFrameVisibility(bool isVisibility, int num) {
  selectFrameImage->GetObject().SetActive(isVisibility);
  selectFrameNumText->GetObject().SetActive(isVisibility);
  // The number is written even when the frame is hidden, where it is not seen.
  selectFrameNumText->SetText(std::to_string(num));
}

// --- Whose entries

void GvgHistoryMemberListPopupParts::GuildPage::Select(const std::vector<int>& userIds) {
  for (const auto& member : members)
    if (std::ranges::count(userIds, member.userId)) selectedUserIds.push_back(member.userId);
}

void GvgHistoryMemberListPopupParts::OnCreate() {
  guildTabs->onTap.Add([this](int tab) { ShowTab(static_cast<GuildType>(tab)); });
  allSelectButton->onClick.Add([this] { OnAllSelectButtonClick(); });
  resetButton->onClick.Add([this] { OnResetButtonClick(); });
  okButton->onClick.Add([this] { OnOKButtonClick(); });
}

bool GvgHistoryMemberListPopupParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  okButton->SetAction(given->callBack);
  const auto& answer = given->gvgHistoryGuildMemberListRes;
  // The pages are built anew with empty selections, because Select only appends. Guild A of the
  // answer becomes the own guild's page and B the enemy's, in the order of GuildType.
  guilds = {GuildPage{answer.guildDataNameA, answer.guildDataLevelA, answer.guildDataRankA, answer.guildMemberA, {}},
            GuildPage{answer.guildDataNameB, answer.guildDataLevelB, answer.guildDataRankB, answer.guildMemberB, {}}};
  const auto chosen = StoredValueBase::GetValue<GvgHistoryVisibleGuildMemberValue>();
  guilds[0].Select(chosen.selfGuildUserIdList);
  guilds[1].Select(chosen.enemyGuildUserIdList);
  ShowTab(GuildType::Self);
  return true;
}

void GvgHistoryMemberListPopupParts::ShowTab(GuildType tab) {
  // Has to come first: the guild's info and the rows below are read through Shown(), which goes by
  // this tab.
  selectedTabIndex = tab;
  guildTabs->ShowOnly(static_cast<int>(tab));
  ShowGuildInfo();
  guildMemberViewList->Show(gvgHistoryGuildMemberListPrefab, static_cast<int>(Shown().members.size()),
                            [this](GvgHistoryGuildMemberList& row, int index) {
                              const auto& member = Shown().members[static_cast<size_t>(index)];
                              const auto& chosen = Shown().selectedUserIds;
                              const auto place = std::ranges::find(chosen, member.userId);
                              row.Initialize(member, index);
                              // The number is the place in the order of choosing, counted from 1:
                              // with 7 and 3 chosen, member 3 gets 2. For a member not chosen,
                              // place is the end and the number is one past the last, but the
                              // frame is hidden then.
                              row.SetSelectFrameVisibility(place != chosen.end(),
                                                           static_cast<int>(place - chosen.begin()) + 1);
                            });
}

void GvgHistoryMemberListPopupParts::ShowGuildInfo() {
  guildRankIcons->SetGuildRankView(Shown().rank);
  guildNameText->SetText(WithoutEffect(Shown().name));
  guildLevelText->SetText(Format(LocalizationManager::Localize(50578, "Lv.{0}"), Shown().level));
}

// Toggles a member: erase removes the id if it was there, otherwise it is added at the end. The
// index is not needed, since the id alone decides.
void GvgHistoryMemberListPopupParts::OnClickGvgHistoryMemberListButton(int index, int userId) {
  auto& chosen = Shown().selectedUserIds;
  if (std::erase(chosen, userId) == 0) chosen.push_back(userId);
  // Not just the tapped row changes: when 7 is taken out of 7, 3, 5, the members 3 and 5 move up
  // to 1 and 2.
  guildMemberViewList->Refresh();
}

void GvgHistoryMemberListPopupParts::OnAllSelectButtonClick() {
  auto& chosen = Shown().selectedUserIds;
  // The earlier order of choosing is dropped, so the numbers run down the list from 1. The other
  // guild's selection is left alone.
  chosen.clear();
  for (const auto& member : Shown().members) chosen.push_back(member.userId);
  guildMemberViewList->Refresh();
}

void GvgHistoryMemberListPopupParts::OnResetButtonClick() {
  // Also clears the guild whose tab is not showing; the list itself is refreshed only for the one
  // that is.
  for (GuildPage& guild : guilds) guild.selectedUserIds.clear();
  guildMemberViewList->Refresh();
}

// Stores the selections of both guilds, whichever tab is open, and an empty list is stored as
// well.
void GvgHistoryMemberListPopupParts::OnOKButtonClick() const {
  StoredValueBase::SetValue(GvgHistoryVisibleGuildMemberValue{.selfGuildUserIdList = guilds[0].selectedUserIds,
                                                              .enemyGuildUserIdList = guilds[1].selectedUserIds});
}

}  // namespace Varek::View::GvgResult
