#pragma once
#include "engine/motion/Particles.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/data/gvg/GvgConfigValue.h"
#include "game/view/quest_battle/QuestBattleNotices.h"

namespace Varek::View::GvgBattle {

// The points and the combo of one guild. That of the player's also names who has carried the combo on, and tells of
// each level that its bonus reaches.
class GvgBattleGuildInfoView : public Component {
 public:
  // All that has to do with the combo; it hides while a god is called.
  class Combo : public Component {
   public:
    WIRED(Image, guildComboPointBG);
    WIRED(Text, guildComboPoint);
    WIRED(CanvasGroup, comboChance);
    WIRED(SceneObject, lastComboUserNamePos);
  };

  void DataUpDate(int guildPointValue, int guildComboCountValue, bool isChance, int lastComboUserId, bool isInit,
                  bool isSpMode, bool isReplay);
  void UpdateTotalPointText(int guildPointValue);
  void UpdateComboDamageBonusUpEffect(int guildComboCountValue, bool isColosseumVer2, bool isInit, bool isSpMode);
  void FadeComboChance(bool isFadeIn);
  void FadeComboDamageBonusText(bool isFadeIn);
  bool IsPlayedComboBonusMaxEffect() const { return level == GetComboListCount() - 1; }

  // The levels of the bonus, from the one without any.
  int GetComboListCount() const;
  int GetComboThreshold(int index) const;

  WIRED(Combo, guildComboCheck);

 private:
  WIRED(Text, guildPoint);
  WIRED(Particles, comboDamageBonusUpEffect);
  WIRED(Text, comboDamageBonusText);
  WIRED_TEMPLATE(QuestBattle::QuestContinueResultMessageView, lastComboUserName);
  AUTHORED(bool, isOwn, false);

  std::vector<Data::Gvg::GvgCombo> gvgComboList;
  int guildComboPointSave{}, level{};
  bool isComboDamageBonusUpEffectPlaying{};
  TaskHandle switchDisplayComboDamageBonusUpEffect;

  void ShowCombo(int count, int lastComboUserId, bool isReplay);
  void ShowBonusText(int textKey, int shownLevel);
  Routine SwitchDisplayComboDamageBonusUpEffect();
};

}  // namespace Varek::View::GvgBattle
