/*
 * Fills the three kinds of rows in the guild event popup: notes, rewards and members. Each Show
 * writes all its texts at once and, for rewards and members, starts loading an icon that appears
 * later. Numbers get thousands separators, and words that may be missing are hidden along with
 * their objects.
 */
#include "game/view/quest_event_map/EventPopupRows.h"

#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/asset_bundle/item/LoadRewardSpriteManager.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/common/ObjectModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::QuestEventMap {

namespace {

void ShowWords(Text& text, const std::string& words) {
  text.SetText(words);
  text.GetObject().SetActive(!words.empty());
}

std::string Comma(int number) { return ToStringExtand::ToStringWithComma(number); }

// Only texts that start with "Server/" are keys to translate; others are shown as they came.
std::string ServerText(const std::string& text) {
  return text.starts_with("Server/") ? LocalizationManager::LocalizeServer(text) : text;
}

constexpr int formerJobType = 18;

RoutineOf<SpritePtr> LoadJobIcon(int characterMstId) {
  return CharacterAssetLoader::LoadCharacterIconSprite(CharacterModelRepository::MakeByCharacterMstId(characterMstId));
}

}  // namespace

void EventNoteParts::Show(const EventNote& note) {
  ShowWords(*m_TitleText, note.title);
  // The value goes with the title: without a title it is hidden, but with one even a 0 is shown.
  ShowWords(*m_TitleValueText, note.title.empty() ? "" : Comma(note.titleValue));
  ShowWords(*m_SubText, note.subTitle);
  ShowWords(*m_DescriptionTextParts, note.description);
  guildButton->GetObject().SetActive(note.hasGuildButton);
}

void EventItemParts::Show(const EventReward& row) {
  const auto& reward = row.reward;
  // Rewards that still carry the former job type are treated as characters, for both the name and
  // the icon.
  const int type = reward.objectType == formerJobType ? static_cast<int>(ObjectType::Character) : reward.objectType;
  m_ItemNameText->SetText(ObjectModel::GetObjectName(type, reward.objectId));
  m_ItemHoldCountText->SetText(Comma(reward.num));
  m_EventItemCountTitleText->SetText(row.pointCountTitle);
  m_EventItemCountText->SetText(Comma(reward.clearPoint));
  m_EventAchievementImage->GetObject().SetActive(reward.isClear);
  // Hidden until a picture arrives, so that a cell which showed another row before doesn't keep
  // the old icon beside the new words.
  m_ItemIconImage->GetObject().SetActive(false);
  const auto load = LoadRewardSpriteManager::LoadSpriteByObjectTypeAndObjectId;
  iconLoad.Start(this, load(type, reward.objectId), [this](const SpritePtr& icon) {
    // Without a picture the icon simply stays hidden.
    if (!icon) return;
    m_ItemIconImage->SetSprite(icon);
    m_ItemIconImage->GetObject().SetActive(true);
  });
}

void EventRankingItemParts::Show(const EventMember& member) {
  const auto& user = member.user;
  ShowWords(*m_RankItemTitleText, member.heading);
  // Switches on the one picture whose place equals the ranking: for 2 the second shows and the
  // others go dark. A ranking of 0 or above 3 shows none.
  for (int rank = 1; const auto& picture : m_RankingIconImage) picture->GetObject().SetActive(rank++ == member.ranking);
  m_RankUserNameText->SetText(WithoutEffect(user.name));
  m_UserRankValueText->SetText(LocalizationManager::Localize(19597, "Rank") + "." + std::to_string(user.level));
  m_EventUserLoginValueText->SetText(ServerText(user.recentLoginTime));
  m_EventItemCountTitleText->SetText(member.pointCountTitle);
  m_EventItemCountText->SetText(Comma(user.point));
  m_ItemIconImage->GetObject().SetActive(false);
  // The icon is that of the member's current character; it follows the same hide and show order as
  // a reward's.
  iconLoad.Start(this, LoadJobIcon(user.currentCharacterMstId), [this](const SpritePtr& icon) {
    if (!icon) return;
    m_ItemIconImage->SetSprite(icon);
    m_ItemIconImage->GetObject().SetActive(true);
  });
}

}  // namespace Varek::View::QuestEventMap
