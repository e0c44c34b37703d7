/*
 * Declares the popups that lie over a result, built up in layers. The base locks the close button
 * for a time, the next layer adds text, picture, opening and closing, and the last ones add rank
 * limits or a first clear's reward. Fill a popup before opening it; what should follow goes into
 * the opening call's callback.
 */
#pragma once
#include "game/model/quest_out_battle/reward/QuestResultModel.h"
#include "game/view/character/CharacterSpineLParts.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/prize/NameWithNumber.h"
#include "game/view/gacha/result/GachaResultRareCardGetView.h"
#include "game/view/quest_result/ResultMotion.h"

// The announcements that cover a result until the player closes them.
namespace Varek::View::QuestResult {

using Common::NameWithNumber;

// It can't be closed during its first second.
class EffectQuestResultParentView : public Component {
 public:
  // Public, so that a caller can end the wait early.
  void MakeEffectClosable() { closeButton->SetInteractable(true); }

 protected:
  void OnEnable() override;

  WIRED(Image, raysImage);
  WIRED(Text, headerView);
  WIRED(Button, closeButton);

 private:
  Routine BecomeClosable();
};

// A reward with its picture and a line about it.
//
//   popup->Initialize(text, sprite);
//   popup->OnSetQuestNewOpenEffect({this, &Page::GoOn});
class QuestResultEffectView : public EffectQuestResultParentView {
 public:
  void Initialize(const std::string& text, const SpritePtr& sprite);
  // With the default callback, closing just hides the popup.
  void OnSetQuestNewOpenEffect(Callback<> onClosed = {});
  // The close button calls this too, so closing from code runs the same callback.
  void OnSetQuestNewCloseEffect();

 protected:
  void OnCreate() override;
  void SetDescription(const std::string& text);

  // A popup may lack either of these two, and Initialize then skips it. The job and card popup
  // does need its text, as PlaceBands moves it unchecked.
  WIRED_OPTIONAL(Image, itemImage);
  WIRED_OPTIONAL(Text, questResultRewardItemValueText);

 private:
  WIRED_SELF(KeptAnimator, newEffectMove);
  // Good for one closing; each opening sets it anew.
  Callback<> onClosed;
};

// A limit that a new rank has raised; it stays hidden when it hasn't.
class QuestResultRankUpRow : public Component {
 public:
  void Show(int before, int after);

 private:
  WIRED(Text, nameText);
  WIRED(Text, beforeValueText);
  WIRED(Text, afterValueText);
};

// Spreads the limits before and after a new rank over six rows, each of which judges its own pair.
class QuestResultRankUpUserStatusParts : public Component {
 public:
  void Initialize(const QuestResultModel& result);
  void SetUserRankView(int before, int after) { userRank->Show(before, after); }
  void SetMainWeaponView(int before, int after) { mainWeapon->Show(before, after); }
  void SetWeaponCostView(int before, int after) { weaponCost->Show(before, after); }
  void SetSubWeaponView(int before, int after) { subWeapon->Show(before, after); }
  void SetSubProtectorView(int before, int after) { subProtector->Show(before, after); }
  void SetSubArtView(int before, int after) { subArt->Show(before, after); }

 private:
  WIRED(QuestResultRankUpRow, userRank);
  WIRED(QuestResultRankUpRow, mainWeapon);
  WIRED(QuestResultRankUpRow, weaponCost);
  WIRED(QuestResultRankUpRow, subWeapon);
  WIRED(QuestResultRankUpRow, subProtector);
  WIRED(QuestResultRankUpRow, subArt);
};

class QuestResultRankUpEffectView : public QuestResultEffectView {
 public:
  // Public because this class has no method to fill it; whoever opens the popup does so.
  WIRED(QuestResultRankUpUserStatusParts, questResultRankUpUserStatusParts);
};

// A job or a card as the reward of a first clear.
class QuestResultJobClearBounsEffectView : public QuestResultEffectView {
 public:
  void InitializeForCharacter(const std::string& jobName, int characterMstId);
  void InitializeForCard(const std::string& text, const CardMstModel& card);
  // Needs no popup, so it can also be called without one.
  static RoutineOf<SpritePtr> LoadWeaponSprite(const CardMstModel& card);
  Ref<Character::CharacterSpineLParts> CharacterSpineL() const { return characterSpineL; }

 protected:
  // A picture that is still loading is of no use once the popup is hidden.
  void OnDisable() override { pendingLoad.Stop(); }

 private:
  void PlaceBands(float headerY, float footerY);

  WIRED(Character::CharacterSpineLParts, characterSpineL);
  WIRED(GachaResultRareCardGetView, cardResultView);
  PictureLoad pendingLoad;
};

}  // namespace Varek::View::QuestResult
