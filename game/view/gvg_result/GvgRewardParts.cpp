/*
 * Fills the scrolling list of rewards, from the whole list down to a single entry. Add sorts its
 * rewards and AddComboGroups splits them into groups; both pass them to AddInOrder, which makes a
 * block that in turn makes an entry for each reward. The blocks are remembered so that Clear can
 * destroy them before the list is filled anew.
 */
#include "game/view/gvg_result/GvgRewardParts.h"

#include "game/model/common/ObjectModel.h"
#include "game/model/guild/GuildMstModels.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgResult {

namespace {

std::string ExplanationOf(const GvgRewardModel& reward) {
  if (reward.IsForGuildShip()) return reward.comment;
  if (static_cast<ObjectType>(reward.objectType) == ObjectType::typeGuildTitle)
    return GuildTitleMstModelRepository::GetByGuildTitleMstId(reward.objectId)->detail;
  return "";
}

void ShowWords(Text& text, const std::string& words) {
  text.SetText(words);
  text.GetObject().SetActive(!words.empty());
}

}  // namespace

void GvgRewardParts::SetUI(const GvgRewardModel& reward) {
  ShowWords(*objectNameValueText, ObjectModel::GetObjectName(reward.objectType, reward.objectId));
  ShowWords(*objectExplanText, ExplanationOf(reward));
  // A guild ship reward passes 0 instead of its number; its comment tells what it brings, through
  // ExplanationOf.
  objectPartView->SetData(reward.objectType, reward.objectId, reward.IsForGuildShip() ? 0 : reward.num);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::S);
}

void GvgRewardBlock::SetUI(const std::string& heading, const std::vector<GvgRewardModel>& rewards) {
  headingText->SetText(heading);
  for (const auto& reward : rewards) Common::AddCopy(gvgRewardPartsPrefab)->SetUI(reward);
}

void GvgRewardBlocks::Clear() { Common::DestroyCopies(blocks); }

// The part isn't counted among the blocks, so Clear doesn't destroy it and IsEmpty ignores it.
void GvgRewardBlocks::PutFirst(SceneObject& part) {
  part.SetParent(blockList->Content().Get(), false);
  part.SetAsFirstSibling();
}

void GvgRewardBlocks::Add(const std::string& heading, std::vector<GvgRewardModel> rewards) {
  // Sorts its own copy of the list. Equal priorities stay as given: 1, 5, 5 becomes both fives in
  // their order, then 1.
  std::ranges::stable_sort(rewards, std::greater(), &GvgRewardModel::priority);
  AddInOrder(heading, rewards);
}

void GvgRewardBlocks::AddInOrder(const std::string& heading, const std::vector<GvgRewardModel>& rewards) {
  if (rewards.empty()) return;
  blocks.push_back(Common::AddCopy(blockPrefab, blockList->Content().Get()));
  blocks.back()->SetUI(heading, rewards);
}

void GvgRewardBlocks::AddComboGroups(const std::vector<GvgRewardModel>& rewards, bool isReversed) {
  std::vector<std::vector<GvgRewardModel>> groups;
  for (const auto& reward : rewards) {
    // each[0] exists in every group, as a new one gets its first reward at once. Results 3, 5, 3
    // give the groups {3, 3} and {5}, or {5} first if reversed.
    const auto group = std::ranges::find(groups, reward.result, [](const auto& each) { return each[0].result; });
    (group == groups.end() ? groups.emplace_back() : *group).push_back(reward);
  }
  if (isReversed) std::ranges::reverse(groups);
  for (const auto& group : groups) AddInOrder(group[0].comment, group);
}

}  // namespace Varek::View::GvgResult
