/*
 * Builds the popup that lists what a guild battle has brought in. The reward for SP recovery comes
 * first if there is one, then a block for each kind of reward in a fixed order, and last the combo
 * rewards. SetData sorts the given rewards into these blocks, and a note takes their place when
 * nothing is left to show.
 */
#include "game/view/gvg_result/GvgResultRewardListPopUpParts.h"

#include "game/global/ToStringExtand.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::View::GvgResult {

PREFAB("Popup/GvgResult/GvgResultRewardListPopUpParts", GvgResultRewardListPopUpParts);

std::string SpRewardText(const Data::GvgOutBattle::UseSpReward& reward) {
  // Gives the object's name followed by a coloured amount with thousands separated, such as ×1,200
  // for 1200.
  return Format("{0} <color=#B42F00>×{1}</color>", ObjectModel::GetObjectName(reward.objectType, reward.objectId),
                ToStringExtand::ToStringWithComma(reward.num));
}

void GvgResultRewardListPopUpParts::SpRecoveryRewardParts::Show(const Data::GvgOutBattle::UseSpReward& reward) {
  constexpr TextKey recoveredSp{51466};
  spRecoveryValueText->SetText(recoveredSp() + " : " + ToStringExtand::ToStringWithComma(reward.recoverySpValue));
  spRecoveryRewardValueText->SetText(SpRewardText(reward));
  spRecoveryRewardObjectPartView->SetData(reward.objectType, reward.objectId, 1);
  spRecoveryRewardObjectPartView->Instantiate(ObjectPartView::ObjectImageSize::S);
}

bool GvgResultRewardListPopUpParts::SetData(const BaseInitialData& data) {
  using enum GvgRewardType;
  // The order here is the order of the blocks on screen. The second value separates wins from
  // losses; the kinds without a result carry 0. A kind of reward that is neither here nor among
  // the combos below gets no block.
  constexpr std::pair<GvgRewardType, int> kinds[] = {{winLose, GvgRewardModel::win},
                                                     {winLose, GvgRewardModel::lose},
                                                     {destruction, 0},
                                                     {participation, 0},
                                                     {eventWinLose, GvgRewardModel::win},
                                                     {eventWinLose, GvgRewardModel::lose},
                                                     {eventDestruction, 0},
                                                     {eventParticipationCount, 0},
                                                     {eventParticipation, 0}};
  const auto* given = data.As<InitData>();
  if (!given) return false;
  const auto& rewards = given->gvgRewardModelList;
  const auto& sp = given->useSpReward;
  // Puts this part ahead of the blocks that are added afterwards.
  blocks->PutFirst(spRecoveryRewardParts->GetObject());
  // The reward may be missing or have an amount of 0; either way the part is hidden and not
  // filled. The same condition guards the access to sp in the next line.
  spRecoveryRewardParts->GetObject().SetActive(sp && sp->num > 0);
  if (sp && sp->num > 0) spRecoveryRewardParts->Show(*sp);
  for (const auto& [type, result] : kinds) {
    const auto ofKind = RewardsThat(rewards, [&](const GvgRewardModel& reward) { return reward.Is(type, result); });
    // A kind without rewards gets no heading. The heading is the comment of the first reward,
    // which is why the list must not be empty here.
    if (!ofKind.empty()) blocks->Add(ofKind[0].comment, ofKind);
  }
  // Combos are grouped together instead of going through the table. Ordinary ones are taken as
  // they are, those of an event only while IsOpen holds.
  blocks->AddComboGroups(RewardsThat(rewards,
                                     [](const GvgRewardModel& reward) {
                                       return reward.Is(combo) || (reward.Is(eventCombo) && reward.IsOpen());
                                     }),
                         false);
  // Has to come last, as it looks at what was added above. The SP part is asked separately, so a
  // battle that brought only that reward does not show the note.
  noRewardText->GetObject().SetActive(blocks->IsEmpty() && !spRecoveryRewardParts->GetObject().IsActiveSelf());
  return true;
}

}  // namespace Varek::View::GvgResult
