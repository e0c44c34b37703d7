#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/data_asset/BattleResources.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"

namespace Varek::View::Common::Battle {

using EventHandler::Battle::IBattleEventHandler;

// A card in the player's hand: picture, icons, cost, and what an art does to it. Holding it opens the skill's detail.
// Each kind of battle derives its card, which adds the tap and the cool time, and whose scene data is
// {"like": "BattleSkillCardButtonViewBase"}.
class BattleSkillCardButtonViewBase : public BaseButton<IBattleEventHandler, IBattleEventHandler>, public IPressCheck {
 public:
  static constexpr int minimumUseSp = 2;  // no reduction goes below

  WIRED(Image, buffAura);
  WIRED(Image, cardImage);
  WIRED(Image, frame);
  WIRED(Image, primaryIconImage);
  WIRED(Image, secondaryIconImage);
  WIRED(Image, rangeIconImage);
  WIRED(Text, spText);
  WIRED(Image, powerUpArrow);
  WIRED(Image, ultimateCountSkill);
  WIRED(Image, coolTimeMask);
  WIRED(Image, cardSelected);
  WIRED(CanvasGroup, group);
  WIRED_SELF(Animator, availableAnimator);  // has the trigger "Use"

  int cardDataId{}, cardMstId{}, cardAttributeType{}, cardDetailType{}, cardRareCheck = 1;
  int needSp{}, spChangePermillage{};
  float coolTime = 4;
  bool useCheck = true, usedFlag{}, longPressTriggered{};

  void BaseInit(SpritePtr picture, int rarity, int cardMstId, int cardDataId, int attribute, int detailType,
                int primaryIcon, int secondaryIcon, int rangeIcon, int sp, int spChangePermillage);
  SceneObject& Group() const { return group->GetObject(); }  // for effects on the card
  void Lift(float height);                                   // and then shows that it is used
  int ActualSp() const { return actualSp; }
  void SetActualSp(int value);
  void CalcAndApplyActualNeedSp(int changeValue);  // thousandths less, beside the card's own change

  // An attribute or a kind below 1 means all cards.
  virtual void SkillBuffEffectAttributeView(int effectAttribute, bool onOff, bool isUltimateArt);
  virtual void SkillBuffSpChange(int effectAttribute, int changeValue, bool onOff);
  virtual void SkillBuffEffectDetailTypeView(int effectDetailType, bool onOff);
  virtual void ClearBuffView();
  void PowerUpView(bool set) { powerUpArrow->GetObject().SetActive(set); }
  void UltimateCountUpSkillView(bool set) { ultimateCountSkill->GetObject().SetActive(set); }

 protected:
  // Whether an art for that attribute or kind concerns a card.
  static bool Matches(int wanted, int own) { return wanted < 1 || wanted == own; }
  void ExecutePress(IBattleEventHandler& controller) override;
  void EndPress();  // when the finger has gone

 private:
  WIRED_SELF(ButtonPressTrigger, pressTrigger);
  WIRED_SELF(DataAsset::SkillCardSpritesData, skillCardSpritesData);
  AUTHORED(std::vector<std::string>, rangeIconSprites);
  int actualSp{};

  void ShowSkillIcon(Image& image, int number) const;
  void ShowPowerUp(bool isOn);
};

}  // namespace Varek::View::Common::Battle
