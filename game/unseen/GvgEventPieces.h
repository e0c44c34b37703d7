// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/gvg_event/GvgEventMainBattleListView.h"
#include "game/view/gvg_event/reward/GvgEventRewardPopups.h"

// For the screens of the league.
namespace Varek::View::GvgEvent {

// A battle that is over, as a row of its own. A draw has neither winner nor loser.
class GvgEventBattleResultListView : public Component {
 public:
  void SetUI(const GvgEventBattleListRecord& gvgEventBattleListModel, int guildDataId);  // the player's own guild
  void OnClickAGuildInformationButton() { TransitionToGuildTopScene(guildDataIdA); }
  void OnClickBGuildInformationButton() { TransitionToGuildTopScene(guildDataIdB); }
  static void TransitionToGuildTopScene(int guildDataId);

 protected:
  void OnCreate() override;

 private:
  class GvgEventBattleResultSide : public Button {
   public:
    void SetUI(const std::string& name, int64_t points, int64_t opponentPoints, const std::string& master, bool isOwn);

   private:
    WIRED(Image, gvgEventListFrame002Image);
    WIRED(Image, gvgEventResultTextWinImage);
    WIRED(Image, gvgEventResultTextLoseImage);
    WIRED(Text, guildNameValueText);
    WIRED(Text, totalGuildPointValueText);
    WIRED(Text, guildMasterNameValueText);
    WIRED(Image, gvgEventArrowImage);
    WIRED(Image, gvgEventSelfArrowImage);
  };

  WIRED(GvgEventBattleResultSide, guildA);
  WIRED(GvgEventBattleResultSide, guildB);
  int guildDataIdA{}, guildDataIdB{};
};

class GvgEventRewardReceivePopUpParts : public PopupView {
 public:
  struct InitData {
    GvgEventRewardInfoData gvgEventRewardInfoData;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, winPointValueText);
  WIRED(Text, rankingValueText);
  WIRED(Text, mainBattleResultValueText);
  WIRED(GvgEventRewardBlocks, rewardParts);
  WIRED(HidePagePopupButton, closeButton);
};

// Rings when the results of the guild's final are there.
class GvgEventFinalBattleButtonView : public Component {
 public:
  void SetUI(const GvgEventTopModel& gvgEventTopModel);

 private:
  WIRED(Image, bellIconImage);
};

class GvgEventArrowIconView : public Component {
 public:
  void SetArrows(bool left, bool right);

 private:
  WIRED(SceneObject, leftArrow);
  WIRED(SceneObject, rightArrow);
};

class GvgEventBackgroundView : public Component {
 public:
  void SetBackground(GvgEventStateType gvgEventType);

 private:
  WIRED(SceneObject, preEventBackground);
  WIRED(SceneObject, mainEventBackground);
};

// A picture with words in it, in its own size. Japanese players see the English one.
class GvgEventLocalizedImageView : public Component {
 private:
  void OnStart() override;

  WIRED_SELF(Image, image);
  AUTHORED(std::vector<std::string>, localizedImageSprites);  // in the order of the languages, without Japanese
};

}  // namespace Varek::View::GvgEvent
