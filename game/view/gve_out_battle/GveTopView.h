/*
 * Declares the top screen of the raids and its buttons. The buttons fall into two groups: those
 * that act for a guild check their stored state in Execute before they call IGveTopEventHandler,
 * while those that explain or invite go to IGveTopGuideEventHandler without such a check.
 * GveTopView holds one part for each phase of the event and hands the server's response down to
 * the one that is shown.
 */
#pragma once
#include "game/view/common/PictureLoad.h"
#include "game/view/gve_out_battle/GveButtons.h"
#include "game/view/gve_out_battle/ranking/GveScoreParts.h"

// The top of the raids.
namespace Varek::View::GveOutBattle {

using Net::Http::GveOutBattle::GetEventTopRes;
using Net::Http::GveOutBattle::SummonButtonStatus;

// What only members of a guild can do: for others it is covered, and doesn't react.
template <auto Operation>
class GveMemberButton : public ClickButton<Operation> {
 public:
  // Sets the flag that stops taps and the cover that shows it together, so that look and behaviour
  // can't drift apart.
  void SetIsJoinedGuild(bool value) {
    isJoinedGuild = value;
    disableObj->GetObject().SetActive(!value);
  }

 protected:
  void Execute(IGveTopEventHandler& controller) override {
    // The tap ends here for a player without a guild; the cover alone is only a picture.
    if (isJoinedGuild) ClickButton<Operation>::Execute(controller);
  }

 private:
  WIRED(Text, captionText);
  WIRED(Image, disableObj);
  // False until SetIsJoinedGuild is called, so a button that was never filled ignores taps.
  bool isJoinedGuild{};
};

class GveCollectionAreaButton : public GveMemberButton<&IGveTopEventHandler::OnCollectionAreaButtonClicked> {};
class GveBattleHistoryButton : public GveMemberButton<&IGveTopEventHandler::OnBattleHistoryButtonClicked> {};

// Has a handler of its own, so a tap on the lock can be answered although the summon button
// beneath does nothing while locked.
class GveSummonLockButton : public ClickButton<&IGveTopGuideEventHandler::OnDisableSummonTopButtonClicked> {};
class GveJoinGuildButton : public ClickButton<&IGveTopGuideEventHandler::OnJoinGuildButtonClicked> {};
class GveRankingButton : public ClickButton<&IGveTopGuideEventHandler::OnRankingButtonClicked> {};
class GveHowToPlayButton : public ClickButton<&IGveTopGuideEventHandler::OnHowToPlayButtonClicked> {};

// Not a GveMemberButton because two things can stop it: a missing guild and a locked summon.
// SetData stores both and sets the look to match.
class SummonTopButton : public BaseButton<IGveTopEventHandler> {
 public:
  void SetData(SummonButtonStatus value, bool hasGuild);

 private:
  void Execute(IGveTopEventHandler& controller) override {
    // Tests the same two conditions that switch the cover on in SetData; whoever changes one has
    // to change the other. A boss that is already there doesn't stop the tap.
    if (status != SummonButtonStatus::locked && isJoinedGuild) controller.OnSummonTopButtonClicked();
  }

  WIRED(Text, captionText);
  WIRED(SceneObject, summoningParts);  // a boss is there
  WIRED(Image, disableObj);
  WIRED(GveSummonLockButton, lockParts);  // over the button; says why
  SummonButtonStatus status{};
  bool isJoinedGuild{};
};

// What the guild has done and gathered. Who has none is invited in its place.
class GveStatusParts : public Component {
 public:
  void SetUi(const GetEventTopRes& event);

 private:
  WIRED(GveScoreParts, gveScoreParts);
  WIRED(Text, itemNum);
};

class GveTopView : public Component {
 public:
  void SetUi(const GetEventTopRes& event);

 private:
  // Filled only while the event has not begun. The nested parts are private, as nothing but the
  // view itself fills them.
  class BeforeEventParts : public Component {
   public:
    void SetUi(const GetEventTopRes& event);

   private:
    WIRED(Image, banner);
    WIRED(GveJoinGuildButton, joinGuildPartsBeforeEvent);
    // A member, not a local of SetUi, because the picture arrives through a callback that can run
    // after SetUi has returned.
    PictureLoad bannerLoad;
  };
  class InEventParts : public Component {
   public:
    void SetUi(const GetEventTopRes& event);

   private:
    WIRED(GveJoinGuildButton, joinGuildPartsInEvent);
    WIRED(GveStatusParts, statusParts);
    WIRED(SummonTopButton, summonTopButton);
    WIRED(GveCollectionAreaButton, gveCollectionAreaButton);
  };

  WIRED(Text, duration);
  WIRED(GveBattleHistoryButton, gveBattleHistoryButton);
  WIRED(SummonHistoryButton, summonHistoryButton);
  WIRED(GveRewardButton, gveRewardButton);
  WIRED(GveRankingButton, gveRankingButton);
  WIRED(GveHowToPlayButton, gveHowToPlayButton);
  // At most one of this and the two parts below is active, chosen by the event's status.
  WIRED(BeforeEventParts, beforeEventParts);
  WIRED(InEventParts, inEventParts);
  WIRED(GveScoreParts, gveScorePartsAfterEvent);
};

}  // namespace Varek::View::GveOutBattle

namespace Varek {
using View::GveOutBattle::GveTopView;
}
