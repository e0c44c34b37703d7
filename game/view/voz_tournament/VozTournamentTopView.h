/*
 * Declares the tournament's top page and its parts: a schedule, a row of buttons and the bracket.
 * VozTournamentTopView passes each part its piece of the response, and the parts don't know each
 * other. Clicks go to the page's event handler and not back to the views.
 */
#pragma once
#include "game/view/common/PictureLoad.h"
#include "game/view/voz_tournament/VozMyPageTournamentMainView.h"

namespace Varek::View::VozTournament {

using Net::Http::VozTournament::GetVozTournamentTopRes;
using Net::Http::VozTournament::VozTournamentTopEventButtonData;
using Net::Http::VozTournament::VozTournamentTopHeaderDataRecord;

// The handler's method is a template argument, so a button needs no code of its own and each one
// is still a separate type that can be wired.
class VozTournamentTopReplayButton : public ClickButton<&IVozTournamentTopEventHandler::OnReplayButtonClicked> {};
class VozTournamentTopBookieButton : public ClickButton<&IVozTournamentTopEventHandler::OnBookieButtonClicked> {};
class VozTournamentTopMiniBannerButton : public ClickButton<&IVozTournamentTopEventHandler::OnMiniBannerButtonClicked> {
};

// When the next rounds begin, in up to two lines.
class VozTournamentTopHeaderView : public Component {
 public:
  // Can hide the whole component, so the caller needn't check isDisplay1 first.
  void Initialize(const VozTournamentTopHeaderDataRecord& headerData);
  // Japan's time as the player's, in their language's order; empty when it can't be read.
  static std::string GetDescriptionTime(const std::string& timeStr);

 private:
  // Moved and resized when there are two lines.
  WIRED(Image, textGroupImageBackground);
  WIRED(Text, title1Text);
  WIRED(Text, schedule1Text);
  WIRED(Text, title2Text);
  WIRED(Text, schedule2Text);
};

class VozTournamentTopEventButtonView : public Component {
 public:
  void Initialize(const VozTournamentTopEventButtonData& eventButtonData);

 private:
  WIRED(VozTournamentTopReplayButton, replayButton);
  WIRED(Image, replayBadgeImage);
  WIRED(VozTournamentTopBookieButton, bookieButton);
  WIRED(Image, bookieBadgeImage);
  WIRED(VozTournamentTopMiniBannerButton, miniBannerButton);
  WIRED(Image, miniBannerImage);
  PictureLoad bannerLoad;
};

// Initialize decides between bracket and warning; the parts only show what they are given.
class VozTournamentTopView : public Component {
 public:
  void Initialize(const GetVozTournamentTopRes& res, const FlagDictionary& flagDict);

 private:
  WIRED(VozMyPageTournamentMainView, mainView);
  WIRED(VozTournamentTopHeaderView, headerView);
  WIRED(VozTournamentTopEventButtonView, eventButtonView);
};

}  // namespace Varek::View::VozTournament
