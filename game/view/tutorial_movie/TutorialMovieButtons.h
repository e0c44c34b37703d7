/*
 * Binds a tap on the skip button and a tap on the movie picture to one handler method each, and
 * lifts both button types into the outer namespace.
 */
#pragma once
#include "game/event_handler/tutorial/ITutorialMovieEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::TutorialMovie {

class TutorialMovieSkipButton : public ClickButton<&ITutorialMovieEventHandler::OnClickSkipMovieButton> {};
class ClickTutorialMovieImage : public ClickButton<&ITutorialMovieEventHandler::OnClickMovieImage> {};

}  // namespace Varek::View::TutorialMovie

namespace Varek {
using View::TutorialMovie::ClickTutorialMovieImage;
using View::TutorialMovie::TutorialMovieSkipButton;
}  // namespace Varek
