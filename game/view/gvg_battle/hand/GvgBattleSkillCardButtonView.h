#pragma once
#include "game/model/gvg_battle/GvgBattleHandModels.h"
#include "game/view/common/battle/BattleSkillCardButtonViewBase.h"
#include "game/view/common/battle/BattleSkillViews.h"

namespace Varek::View::GvgBattle {

using EventHandler::Battle::IBattleEventHandler;

// What skills and arts ask of the battle before they raise a card. It is read once for all cards.
struct GvgBattleCardConditions {
  bool isLosing{};       // on points
  bool isComboChance{};  // somebody else of the guild has struck last
  bool isFront{};
  int artUniqueId{};  // of the art that the own guild plays; 0 for none
  double secondsSinceStart{};

  static GvgBattleCardConditions Now();
};

// A card in the hand of a guild battle. It takes no tap while useCheck is set: while it is being used, and until its
// cool time is over.
class GvgBattleSkillCardButtonView : public Common::Battle::BattleSkillCardButtonViewBase {
 public:
  float baseCoolTime = 4;
  bool useableCheck{};  // the player's SP suffice

  void Init(const Model::GvgBattle::GvgBattleCardModel& model, SpritePtr cardImage);
  void UpdateSp(int ownSp);
  void AutoExecute();  // the computer has played it for the player
  // The battle has taken the card: it lifts by so much and fades.
  void Leave(float lift);
  bool IsLeaving() const { return isLeaving; }
  bool IsPlayedByComputer() const { return isPlayedByComputer; }
  bool IsRefused() const { return isRefused; }  // the computer has played it, but not in what is shown here

  // Four reasons for which a card is stronger.
  void SkillBuffEffect(const GvgBattleCardConditions& now);  // the skill's own condition is met
  void SkillBuffEffectAttributeView(int effectAttribute, bool onOff, bool isUltimateArt) override;
  void SkillBuffSpChange(int effectAttribute, int changeValue, bool onOff) override;
  void SkillBuffEffectDetailTypeView(int effectDetailType, bool onOff) override;
  void SkillBuffEffectLosingComboChanceFront(const GvgBattleCardConditions& now, bool onOff);
  void ClearBuffView() override;
  bool IsSkillBuffEffect() const { return isSkillBuffEffect; }
  bool IsArtBuffEffect() const { return isArtBuffEffect; }
  bool IsUltimateArtBuffEffect() const { return isUltimateArtBuffEffect; }

 private:
  WIRED_LIST(Image, buffArrows, 3);
  Model::Skill::SkillMstModel frontSkillMstModel;
  bool isSkillBuffEffect{}, isArtBuffEffect{}, isArtSpChangeEffect{}, isUltimateArtBuffEffect{};
  bool isLeaving{}, isPlayedByComputer{}, isRefused{};

  void OnUpdate() override;
  void ExecuteClick(IBattleEventHandler& controller) override;
  Routine AutoExecuteAsync();
  bool MeetsOwnCondition(const GvgBattleCardConditions& now) const;
  void SwitchDisplayBuffArrows();
  void SwitchDisplayBuffAura();
};

// Also says why the card is stronger than its skill.
class GvgBattleSkillDetailView : public Common::BattleSkillDetailView {
 public:
  void Init(int skillMstId, const Ref<GvgBattleSkillCardButtonView>& skillCardButtonView);

 private:
  WIRED(Text, skillBuff);
  WIRED(Text, artBuff);
  WIRED(Text, ultimateArtBuff);
};

}  // namespace Varek::View::GvgBattle
