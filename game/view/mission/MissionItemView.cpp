#include "game/view/mission/MissionItemView.h"

#include "game/config/mission/MissionDefine.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Mission {

using Config::MissionDefine;
using Model::Mission::OptionType;

namespace {

constexpr TextKey detailText{937501};
constexpr const char* conditionCountStr = "{0}/{1}";

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

bool HasCaution(const GuildMissionMstModel& mission) {
  return mission.Has(OptionType::lessThanLevel) || mission.Has(OptionType::moreThanLevel);
}

template <class Master, class Data>
MissionProgress ProgressOf(const Master& mission, const Data* data) {
  return MissionProgress::Of(data ? data->count : 0, mission->conditionsCount);
}

}  // namespace

void MissionDetailPopupClickButton::Execute(IMissionTopEventHandler& controller) {
  GetComponentInParent<RewardListView>()->TellDetail(controller);
}
void MissionGetOneRewardClickButton::Execute(IMissionTopEventHandler& controller) {
  GetComponentInParent<RewardListView>()->TellReceipt(controller);
}

// --- All rows

void RewardListView::SetUI(const MissionMstModel& mission, const MissionProgress& progress) {
  Show(*mission, mission->missionMstId, progress);
}

void RewardListView::ShowReward(int objectType, int objectId, int num) {
  objectPartView->SetData(objectType, objectId, num);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M);
}

void RewardListView::ShowProgress(const std::string& title, const MissionProgress& progress) {
  isCompleted = progress.IsCompleted();
  missionTitleValueText->SetText(title);
  conditionsCountValueText->SetText(Format(conditionCountStr, ToStringExtand::ToStringWithComma(progress.count),
                                           ToStringExtand::ToStringWithComma(progress.goal)));
  Transform& gauge = conditionsCountGaugeTransForm->GetObject().GetTransform();
  gauge.SetSize({progress.Ratio() * conditionsCountGaugeMaxWidthSize, gauge.Size().y});
  descriptionButton->GetObject().SetActive(!isCompleted);
  getRewardButton->GetObject().SetActive(isCompleted);
  completeStamp->GetObject().SetActive(isCompleted);
  clearEffect->GetObject().SetActive(isCompleted);
}

void RewardListView::LabelDetailButton(bool isSocial, bool isUrl) {
  descriptionButton->SetLabel(isSocial ? MissionDefine::TwitterMissionButtonText
                              : isUrl  ? MissionDefine::UrlTransitionMissionButtonText()
                                       : detailText());
}

// --- A player's

void MissionItemView::SetUI(const MissionMstModel& mission, const MissionProgress& progress) {
  missionMstModel = mission;
  RewardListView::SetUI(mission, progress);
  LabelDetailButton(mission);
}
void MissionItemView::SetUI(const MissionMstModel& mission, const MissionDataModel* data) {
  SetUI(mission, ProgressOf(mission, data));
}

void MissionItemView::TellDetail(IMissionTopEventHandler& screen) {
  screen.OnMissionDetailPopupButtonClick(missionMstModel, RewardIconImage());
}
void MissionItemView::TellReceipt(IMissionTopEventHandler& screen) {
  screen.OnMissionGetOneRewardClick(MissionMstId());
}

// --- A guild's

void GuildMissionItemView::SetUI(const GuildMissionMstModel& mission, const MissionProgress& progress,
                                 const GuildMissionReader& reader) {
  guildMissionMstModel = mission;
  Show(*mission, mission->guildMissionMstId, progress);
  clearEffect->GetObject().SetActive(false);
  LabelDetailButton(mission);
  ShowLock(reader);

  const bool hasCaution = HasCaution(mission);
  missionRewardCautionText->SetText(
      hasCaution ? MissionDefine::MissionItemViewRewardCautionText(mission->optionObjectId) : "");
  missionRewardCautionText->GetObject().SetActive(hasCaution);
  Transform& row = GetObject().GetTransform();
  row.SetSize({row.Size().x, HeightFor(mission)});
}
void GuildMissionItemView::SetUI(const GuildMissionMstModel& mission, const GuildMissionDataModel* data,
                                 bool isJoinGuild, int guildLevel) {
  SetUI(mission, ProgressOf(mission, data), {isJoinGuild, guildLevel});
}

void GuildMissionItemView::ShowLock(const GuildMissionReader& reader) {
  const int level = guildMissionMstModel->targetGuildLv;
  notOpenMissionBg->GetObject().SetActive(!reader.isJoinGuild || reader.guildLevel < level);
  notOpenMissionText->SetText(reader.isJoinGuild
                                  ? Words("ギルドレベル") + std::to_string(level) + Words("以上で挑戦可能")
                                  : Words("ギルド加入で挑戦可能"));
  notOpenMissionText->GetObject().SetActive(notOpenMissionBg->GetObject().IsActiveSelf());
}

float GuildMissionItemView::HeightFor(const GuildMissionMstModel& mission) const {
  return HasCaution(mission) ? preferredHeightCaution : preferredHeightNormal;
}

void GuildMissionItemView::TellDetail(IMissionTopEventHandler& screen) {
  screen.OnGuildMissionDetailPopupButtonClick(guildMissionMstModel, RewardIconImage());
}

}  // namespace Varek::View::Mission
