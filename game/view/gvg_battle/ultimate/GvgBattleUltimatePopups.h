#pragma once
#include "common/core/TimedObjects.h"
#include "engine/ui/control/ScrollView.h"
#include "game/data/gvg_battle/GvgBattlePushRecords.h"
#include "game/model/art/ArtMstModel.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gvg_battle/GvgBattlePopupData.h"

// What the arts and gods of a guild battle do.
namespace Varek::View::GvgBattle {

class GvgBattleUltimateSkillDetailPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, skillNameText);
  WIRED(Image, summonface);
  WIRED(Text, skillDescriptionText);
  WIRED(Text, alertMessage);  // the god's power is in force
  WIRED(HidePagePopupButton, closeButton);
};

// One art that a guild has called, with a clock for its own members. It waits, acts or is over; a lasting one acts for
// as long as the guild has it.
class GvgBattleSummonSkillDetailItemView : public Component {
 public:
  struct Summon {
    int artMstId{}, guildId{}, usePlayerId{};
    bool isOwn{};
    DateTime startTime, endTime;  // of a lasting one, none
  };

  void Init(const Summon& summon);

 private:
  WIRED(Image, summonImage);
  WIRED(Image, summonImageBlackMask);
  WIRED(Text, artNameText);
  WIRED(Text, skillNameText);
  WIRED(Text, skillTypeEternal);
  WIRED(Text, affectReady);
  WIRED(Text, affectPlaying);
  WIRED(Text, affectEnd);
  WIRED(Text, viewTime);
  WIRED(Text, affectTime);
  WIRED(Text, usedPlayerName);
  WIRED(Text, skillDescriptionText);
  Summon summon;
  Model::Art::ArtMstModel art;
  DateTime nowTime;

  void OnUpdate() override;
  bool IsEternal() const;
  void ShowState();
};

class GvgBattleSummonSkillDetailPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(ScrollView, scrollRect);
  WIRED_TEMPLATE(GvgBattleSummonSkillDetailItemView, gvgBattleSummonSkillDetailItemView);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GvgBattle
