#pragma once
#include "engine/net/Url.h"
#include "game/Varek.h"
#include "game/controller/common/screen/ScreenLinks.h"

// How the commands of pages and their addresses are read. The game's web site relies on every detail of this.
namespace Varek::View::WebView {

std::optional<int> IntegerOf(const Url::Query& parameters, std::string_view name);

// The parameters as the page has written them. A further "://" disappears, and so does what follows a second "=".
Url::Query ParseRawMessage(std::string_view rawMessage);

// For the player's browser: the place, followed by all parameters but "web".
std::string ExternalAddress(std::string place, const Url::Query& parameters);

// The error that a page expects ("ignErr"), or 0.
int IgnoredErrorOf(std::string_view url);

// Where a "transition" leads. None when its arguments are of no use. One to a screen that only a later client has leads
// to SceneType::None, so that the player is told.
std::optional<ScreenLink> DestinationOf(const Url::Query& arguments);

}  // namespace Varek::View::WebView
