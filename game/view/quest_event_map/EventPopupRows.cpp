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
  ShowWords(*m_TitleValueText, note.title.empty() ? "" : Comma(note.titleValue));
  ShowWords(*m_SubText, note.subTitle);
  ShowWords(*m_DescriptionTextParts, note.description);
  guildButton->GetObject().SetActive(note.hasGuildButton);
}

EventItemParts::EventContentItemData EventItemParts::GetObjectData(int objectType, int objectID) {
  const auto type = objectType == formerJobType ? ObjectType::Character : ObjectType(objectType);
  switch (type) {
    case ObjectType::Item:
    case ObjectType::Card:
    case ObjectType::RareCard:
    case ObjectType::Money:
    case ObjectType::FreeCoin:
      return {ObjectModel::GetObjectName(objectType, objectID),
              [=] { return LoadRewardSpriteManager::LoadSpriteByObjectTypeAndObjectId(type, objectID); }};
    case ObjectType::Character:
      return {ObjectModel::GetObjectName(static_cast<int>(type), objectID), [=] { return LoadJobIcon(objectID); }};
    default: return {};
  }
}

void EventItemParts::Show(const EventReward& row) {
  const auto& reward = row.reward;
  const auto object = GetObjectData(reward.objectType, reward.objectId);
  m_ItemNameText->SetText(object.itemName);
  m_ItemHoldCountText->SetText("×" + Comma(reward.num));
  m_EventItemCountTitleText->SetText(row.pointCountTitle);
  m_EventItemCountText->SetText(Comma(reward.clearPoint));
  m_EventAchievementImage->GetObject().SetActive(reward.isClear);
  m_ItemIconImage->GetObject().SetActive(false);
  iconLoad.Stop();
  if (!object.loadIcon) return;
  iconLoad.Start(this, object.loadIcon(), [this](const SpritePtr& icon) {
    if (!icon) return;
    m_ItemIconImage->SetSprite(icon);
    m_ItemIconImage->GetObject().SetActive(true);
  });
}

void EventRankingItemParts::Show(const EventMember& member) {
  const auto& user = member.user;
  ShowWords(*m_RankItemTitleText, member.heading);
  for (int rank = 1; const auto& picture : m_RankingIconImage) picture->GetObject().SetActive(rank++ == member.ranking);
  m_RankUserNameText->SetText(WithoutEffect(user.name));
  m_UserRankValueText->SetText(LocalizationManager::Localize(19597, "Rank") + "." + std::to_string(user.level));
  m_EventUserLoginValueText->SetText(ServerText(user.recentLoginTime));
  m_EventItemCountTitleText->SetText(member.pointCountTitle);
  m_EventItemCountText->SetText(Comma(user.point));
  m_ItemIconImage->GetObject().SetActive(false);
  iconLoad.Start(this, LoadJobIcon(user.currentCharacterMstId), [this](const SpritePtr& icon) {
    if (!icon) return;
    m_ItemIconImage->SetSprite(icon);
    m_ItemIconImage->GetObject().SetActive(true);
  });
}

}  // namespace Varek::View::QuestEventMap
