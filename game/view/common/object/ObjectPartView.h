#pragma once
#include "game/model/character/CharacterMstModel.h"
#include "game/view/character/CharacterView.h"
#include "game/view/chat_stamp_setting/ChatStampPartsView.h"
#include "game/view/common/object/ObjectIconView.h"
#include "game/view/guild_title/GuildTitleView.h"
#include "game/view/profile/UserTitleView.h"

namespace Varek::Model::Card {
class CardMstContainer;
}

namespace Varek::View::Common {

// The icon of any reward, with its count. Cards, items, jobs and stamps explain themselves when they are touched.
//
//   WIRED(ObjectPartView, rewardIcon);  // scene data gives it the size that it is built in
//   rewardIcon->SetData(reward.objectType, reward.objectId, reward.num);
//   rewardIcon->Instantiate(ObjectPartView::ObjectImageSize::M);
class ObjectPartView : public ObjectIconView {
 public:
  using SpecialEffects = std::vector<Model::Character::CharacterAbilitySpecialEffectMstModel>;

  virtual void SetData(int type, int id, int count);
  // Takes the place of the icon before it. A job that has one of the special effects is marked.
  void Instantiate(ObjectImageSize imageSize, bool onlyGetCardMaster = false,
                   const SpecialEffects& characterAbilitySpecialEffectMstList = {},
                   const Model::Card::CardMstContainer* cardMstContainer = nullptr);
  void DestroyInstanceView();

  void SetObjectCountVisible(bool value) { isObjectCountVisible = value; }  // for the next SetData
  // These two for the next Instantiate.
  void SetCharacterObjectBlackImage(bool value) { objectIsSet = value; }
  void SetItemObjectNonClickMode(bool value) { isNonClickItem = value; }

  void SetPosition(const Transform& place);
  void SetInteractableView(bool value);
  const CardView::CardPtr& CardModel() const { return cardModel; }  // of the last card

 private:
  void BuildCard();
  void BuildUnit();
  void BuildJob();
  void BuildItem();
  void BuildTitle();
  void BuildGuildTitle();
  void BuildEquipmentSetFrame();
  void BuildStamp();

  WIRED_TEMPLATE(CharacterView, characterView);
  WIRED_TEMPLATE(BattleCharacterMultipleView, battleCharacterMultipleView);
  WIRED_TEMPLATE(GuildTitleView, guildTitleView);
  WIRED_TEMPLATE(Profile::UserTitleView, userTitleView);
  WIRED_TEMPLATE(ChatStampPartsView, stampPartView);

  CardView::CardPtr cardModel;
  bool objectIsSet = false, isNonClickItem = false, isObjectCountVisible = true;
  bool hasSpecialEffect = false;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::ObjectPartView;
}  // namespace Varek
