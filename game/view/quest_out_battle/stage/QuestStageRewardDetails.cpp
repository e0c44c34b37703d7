/*
 * Shows what a stage's reward is, either as a card or as another object. Both parts write their
 * texts at once and load the picture in a coroutine, with the image switched off until a sprite
 * comes. Ids are looked up in the master data, and a card that is not found leaves its part blank.
 */
#include "game/view/quest_out_battle/stage/QuestStageRewardDetails.h"

#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/common/RewardKind.h"
#include "game/model/item/ItemMstModel.h"
#include "game/model/skill/SkillMstModel.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::QuestOutBattle {

namespace {

constexpr TextKey attackText{924200}, defenceText{924201};
constexpr float materialScale = 0.9f, itemScale = 1.1f;

std::string Both(TextKey text, int physical, int magical) {
  return text(ToStringExtand::ToStringWithComma(physical), ToStringExtand::ToStringWithComma(magical));
}

}  // namespace

// Everything is emptied first, because the early returns below leave the part as it is then: for
// an unknown id, a card without master data, or an Art card.
void QuestStageRewardCardParts::Initialize(int objectId) {
  rewardCardImage->SetEnabled(false);
  rewardCardRarityImage->SetEnabled(false);
  for (Text* text : {rewardCardNameValueText.Get(), statusText.Get(), rewardCardDescriptionText.Get()})
    text->SetText("");
  const auto card = CardModelRepository::GetCardModelByCardMstId(objectId);
  if (!card || !card->Master()) return;
  const CardMstModel master = card->Master();
  const auto type = static_cast<CardType>(master->cardType);
  if (type == CardType::Art) return;

  // The callback runs once loading is done, so it holds its own copy of master. If no sprite came,
  // the card image stays off, but the rarity is shown all the same.
  KorvoCoroutine::Process(GetObject(), CardAssetLoader::LoadCardLSprite(master),
                          [this, master](const SpritePtr& sprite) {
                            if (sprite) rewardCardImage->SetSprite(sprite);
                            rewardCardRarityImage->SetSprite(LocalImageAssetProvider::GetRarityImage(master->rarity));
                            rewardCardImage->SetEnabled(static_cast<bool>(sprite));
                            rewardCardRarityImage->SetEnabled(true);
                          });
  // Relies on the order of CardType: types outside this range keep their picture but get no name
  // or text.
  if (type < CardType::Weapon || type > CardType::LimitBreakCommonArt) return;
  rewardCardNameValueText->SetText(master->name);
  const std::string defence = Both(defenceText, card->MaxDefence(), card->MaxMagicDefence());
  // A weapon shows attack above defence. A protector shows defence and its skill's description,
  // blank if the skill is not found. The rest of the range shows the card's own description.
  if (type == CardType::Weapon) {
    statusText->SetText(Both(attackText, card->MaxAttack(), card->MaxMagicAttack()) + "\n" + defence);
  } else if (type == CardType::Protector) {
    statusText->SetText(defence);
    rewardCardDescriptionText->SetText(
        Model::Skill::ProtectorSkillMstModelRepository::GetBySkillId(master->protectorSkillMstId)
            .OrBlank()
            .description);
  } else {
    rewardCardDescriptionText->SetText(master->description);
  }
}

void QuestStageRewardItemParts::Initialize(int objectType, int objectId) {
  rewardItemNameValueText->SetText(ObjectModel::GetObjectName(objectType, objectId));
  rewardItemDescriptionText->SetText(ObjectModel::GetObjectDescription(objectType, objectId));
  // Only item objects are looked up by this id. Others get a blank model, count as no material and
  // take the larger scale of 1.1 instead of 0.9.
  const auto item =
      ObjectModel::IsItemObject(objectType) ? ItemMstModelRepository::GetByItemMstId(objectId) : ItemMstModel();
  const float scale = item && item.IsMaterialItem() ? materialScale : itemScale;
  rewardItemImage->GetObject().GetTransform().SetScale({scale, scale});
  // Hides the earlier picture while the new one loads; if none comes, the image stays off beside
  // the name and description.
  rewardItemImage->SetEnabled(false);
  KorvoCoroutine::Process(GetObject(), RewardKind::Of(objectType).icon(objectId), [this](const SpritePtr& sprite) {
    if (!sprite) return;
    rewardItemImage->SetSprite(sprite);
    rewardItemImage->SetEnabled(true);
  });
}

}  // namespace Varek::View::QuestOutBattle
