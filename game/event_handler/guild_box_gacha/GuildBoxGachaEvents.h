#pragma once

namespace Varek::EventHandler::GuildBoxGacha {

// What the buttons of the guild's box ask of its screen.
class IGuildBoxGachaEventHandler {
 public:
  virtual void OnGachaButtonClick() = 0;
  virtual void OnGachaCountRewardButtonClick() = 0;
  virtual void OnGachaContentListButtonClick() = 0;
  virtual void OnGachaDetailButtonClick() = 0;
  virtual void OnGuildBoxGachaOpeningMovieClick() = 0;
  virtual void OnHowToPlayGvgButtonClick() = 0;
  // Of a rare card.
  virtual void OnGachaResultReturnButtonClick() = 0;
  virtual void OnGachaResultGetButtonClick() = 0;
  // Closes either result.
  virtual void OnGachaResultOkButtonClick() = 0;
};

}  // namespace Varek::EventHandler::GuildBoxGacha

namespace Varek {
using EventHandler::GuildBoxGacha::IGuildBoxGachaEventHandler;
}  // namespace Varek
