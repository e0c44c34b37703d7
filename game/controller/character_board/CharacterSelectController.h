/*
 * Declares a screen that starts loading by itself in OnStart and takes the taps of its list as
 * their event handler.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/view/character_board/CharacterSelectViews.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::CharacterBoard {

// The screen "CharacterSelect": the boards of the characters whom the player has.
class CharacterSelectController : public BaseController, public ICharacterSelectEventHandler {
 public:
  using CharacterBoardMstModel = Model::CharacterBoard::CharacterBoardMstModel;
  using BaseController::Initialize;
  using BaseController::OnClickCharacter;

  bool IsAutoTransition() const override { return false; }
  // An overload beside the base class's Initialize. The using declarations above keep the base
  // versions of both names visible, which the ones declared here would otherwise hide.
  void Initialize(std::vector<CharacterBoardMstModel> currentCharacterBoardMstModelList);
  void OnClickCharacter(const CharacterBoardMstModel& characterBoardMstModel) override;

 protected:
  // Open waits for the server, so it runs as a task and OnStart returns at once.
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();

  WIRED(Text, titleText);
  WIRED(View::Common::TransitionSceneBackButton, backButton);
  WIRED(View::CharacterBoard::CharacterSelectListScrollView, characterSelectListScrollView);
};

}  // namespace Varek::Controller::CharacterBoard
