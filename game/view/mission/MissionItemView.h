/*
 * Declares a mission's row and the two buttons in it. RewardListView shows what a record has to
 * show through the template Show, and MissionItemView adds the mission itself. The buttons know
 * just the base class and reach the heir through the virtual TellDetail and TellReceipt, so a new
 * kind of row overrides these two and leaves the buttons alone. Ids, priority and completion are
 * read from fields that the last fill stored.
 */
#pragma once
#include "game/event_handler/mission/IMissionTopEventHandler.h"
#include "game/model/mission/MissionDataModel.h"
#include "game/model/mission/MissionProgress.h"
#include "game/view/common/object/ObjectPartView.h"

namespace Varek::View::Mission {

using Model::Mission::MissionDataModel;
using Model::Mission::MissionMstModel;
using Model::Mission::MissionProgress;

// The button that explains the mission in whose row it stands, and the one that takes its reward.
class MissionDetailPopupClickButton : public BaseButton<IMissionTopEventHandler> {
  void Execute(IMissionTopEventHandler& controller) override;
};
class MissionGetOneRewardClickButton : public BaseButton<IMissionTopEventHandler> {
  void Execute(IMissionTopEventHandler& controller) override;
};

// A mission's reward, title and progress. Its heirs also know the mission, and what their buttons tell of it.
class RewardListView : public Component {
 public:
  // Not virtual, and hidden in MissionItemView by the overloads there. Called through a
  // RewardListView it fills the texts, but neither keeps the mission nor labels the detail button.
  void SetUI(const MissionMstModel& missionMstModel, const MissionProgress& progress);

  int MissionMstId() const { return missionMstId; }
  int MissionTitleMstId() const { return missionTitleMstId; }
  int Priority() const { return priority; }
  bool IsCompleted() const { return isCompleted; }
  // Taken from the part that ShowReward fills, so it belongs to the mission shown last.
  SpritePtr RewardIconImage() const { return objectPartView->GetImageSprite(); }

  // Empty here, so in a row that doesn't override them a press on either button does nothing.
  virtual void TellDetail(IMissionTopEventHandler& screen) {}
  virtual void TellReceipt(IMissionTopEventHandler& screen) {}

 protected:
  // Works for any record with these field names. The id is passed apart, so a record may call its
  // own by another name.
  template <class Record>
  void Show(const Record& mission, int id, const MissionProgress& progress) {
    missionMstId = id;
    missionTitleMstId = mission.missionTitleMstId;
    priority = mission.priority;
    ShowReward(mission.objectType, mission.objectId, mission.num);
    ShowProgress(mission.title, progress);
  }
  // What the player does outside the game isn't explained, but begun.
  template <class Master>
  void LabelDetailButton(const Master& mission) {
    // Two flags pick the private overload below, which keeps the choice of label out of the
    // template.
    LabelDetailButton(mission.IsTwitterMission(), mission.IsUrlTransitionMission());
  }

  WIRED(Image, clearEffect);
  WIRED(ObjectPartView, objectPartView);
  WIRED(Text, missionTitleValueText);
  WIRED(Image, conditionsCountGaugeTransForm);
  WIRED(Text, conditionsCountValueText);
  WIRED(MissionDetailPopupClickButton, descriptionButton);
  WIRED(MissionGetOneRewardClickButton, getRewardButton);
  WIRED(Text, completeStamp);
  // The gauge's width at a ratio of 1; ShowProgress scales it down from here.
  AUTHORED(float, conditionsCountGaugeMaxWidthSize, 256);

 private:
  void ShowReward(int objectType, int objectId, int num);
  void ShowProgress(const std::string& title, const MissionProgress& progress);
  void LabelDetailButton(bool isSocial, bool isUrl);

  // Zero until Show has run.
  int missionMstId{}, missionTitleMstId{}, priority{};
  bool isCompleted = false;
};

// Adds to the base the mission itself, which the detail popup needs whole, where the receipt needs
// just its id.
class MissionItemView : public RewardListView {
 public:
  void SetUI(const MissionMstModel& missionMstModel, const MissionProgress& progress);
  // The data may be null, which stands for no progress yet.
  void SetUI(const MissionMstModel& missionMstModel, const MissionDataModel* missionDataModel);
  const Model::Mission::MissionMstModel& MissionMst() const { return missionMstModel; }

  void TellDetail(IMissionTopEventHandler& screen) override;
  void TellReceipt(IMissionTopEventHandler& screen) override;

 private:
  // Blank until SetUI, and replaced by each further call, so a row can be filled again for another
  // mission.
  MissionMstModel missionMstModel;
};

}  // namespace Varek::View::Mission

namespace Varek {
using View::Mission::MissionItemView;
using View::Mission::RewardListView;
}  // namespace Varek
