/*
 * Gives each button of the guild's box a type of its own and ties it to one method of the event
 * handler. The method is the template argument, so the classes need no body, and a view can wire a
 * button by its type.
 */
#pragma once
#include "game/event_handler/guild_box_gacha/GuildBoxGachaEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::GuildBoxGacha {

using Events = IGuildBoxGachaEventHandler;

class GachaButton : public ClickButton<&Events::OnGachaButtonClick> {};
class GachaDetailButton : public ClickButton<&Events::OnGachaDetailButtonClick> {};
// Its method carries a different name, OnHowToPlayGvgButtonClick, so a search for the class name
// won't find it.
class GachaHowToPlayButton : public ClickButton<&Events::OnHowToPlayGvgButtonClick> {};
class GachaCountRewardButton : public ClickButton<&Events::OnGachaCountRewardButtonClick> {};
class GuildBoxGachaContentListButton : public ClickButton<&Events::OnGachaContentListButtonClick> {};
class GuildBoxGachaOpeningMovieButton : public ClickButton<&Events::OnGuildBoxGachaOpeningMovieClick> {};
class GachaResultReturnButton : public ClickButton<&Events::OnGachaResultReturnButtonClick> {};
class GachaResultGetButton : public ClickButton<&Events::OnGachaResultGetButtonClick> {};
class GachaResultOkButton : public ClickButton<&Events::OnGachaResultOkButtonClick> {};

}  // namespace Varek::View::GuildBoxGacha
