/*
 * Declares the pages that follow a play, with their buttons. The common base keeps a page hidden
 * from its creation until SetUI of the derived class calls Appear. The buttons carry no code of
 * their own: the template argument names the handler method that a click goes to.
 */
#pragma once
#include "engine/ui/CanvasGroup.h"
#include "game/event_handler/space_starwisps/SpaceStarwispsEvents.h"
#include "game/net/space_starwisps/SpaceStarwispsApi.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::SpaceStarwisps {

using Net::Http::SpaceStarwisps::GetRankingInfoRes;

// Both handlers have a method of the same name, but in separate interfaces, so a touch on the
// result isn't taken for one on the ranking.
class SpaceStarwispsResultTouchToNextButton
    : public Common::ClickButton<&ISpaceStarwispsResultEventHandller::OnSpaceStarwispsTouchToNextButton> {};
class SpaceStarwispsRankingTouchToNextButton
    : public Common::ClickButton<&ISpaceStarwispsRankingEventHandller::OnSpaceStarwispsTouchToNextButton> {};

// What shows between the two fades of a screen after the play. Nothing does before SetUI.
class StarwispsScorePage : public Component {
 public:
  void SetActivePageFrontFadePartsObj(bool isActive) { pageFrontFadePartsObj->SetActive(isActive); }

 protected:
  // A derived page that overrides this has to call it, or it would show before it is filled.
  void OnCreate() override { SetActivePageFrontFadePartsObj(false); }
  void Appear();  // and asks for a touch
  // Takes the Ref by value, since a coroutine goes on after the call has returned.
  static Routine BlinkText(Ref<CanvasGroup> text, float intervalTime);

  WIRED(CanvasGroup, touchToNextText);

 private:
  // The page's own object, so switching it hides the whole page and not just a part.
  WIRED_SELF(SceneObject, pageFrontFadePartsObj);
};

class SpaceStarwispsResultView : public StarwispsScorePage {
 public:
  void SetUI(const std::string& stageName, int score, int highScore, bool isNewHighScore, bool isInfiniteShootingStage);

 private:
  WIRED(Text, stageTitleText);
  WIRED(Text, scoreValueText);
  WIRED(Text, highScoreValueText);
  WIRED(CanvasGroup, newText);
  WIRED(SpaceStarwispsResultTouchToNextButton, touchToNextButton);
};

// One line of the ranking; SpaceStarwispsRankingView fills it or switches it off.
class SpaceStarwispsRankingHighScoreRankPartView : public Component {
 public:
  void SetUI(int rank, const std::string& name, int score);

 private:
  WIRED(Text, rankValueText);
  WIRED(Text, nameText);
  WIRED(Text, scoreValueText);
};

// Call SetData before SetUI, which writes the name stored by it into the player's own line.
class SpaceStarwispsRankingView : public StarwispsScorePage {
 public:
  void SetData();  // whose own row it is
  void SetUI(const GetRankingInfoRes& ranking, int highScore);

 private:
  // As many rows as the prefab has to hold; a shorter ranking leaves the rest switched off.
  static constexpr int rowCount = 10;
  class Rows : public Component {
   public:
    WIRED_LIST(SpaceStarwispsRankingHighScoreRankPartView, row, rowCount);
  };

  WIRED(Text, rankValueText);
  WIRED(Text, nameText);
  WIRED(Text, scoreValueText);
  WIRED(Rows, contentTransform);
  WIRED(SpaceStarwispsRankingTouchToNextButton, touchToNextButton);
  std::string ownName;
};

}  // namespace Varek::View::SpaceStarwisps
