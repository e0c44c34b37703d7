/*
 * Fills the character selection with boards and leads from a tapped one to its board screen. Open
 * loads the player's characters under a mask, keeps the boards that belong to them, sorts these
 * and hands them to the scroll view through Initialize. The transition in starts only after that,
 * at the end of the frame. A tap passes the character's unique id on to the next scene.
 */
#include "game/controller/character_board/CharacterSelectController.h"

#include "game/event_handler/character_board/CharacterBoardInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/model/character/CharacterModelRepository.h"

namespace Varek::Controller::CharacterBoard {

using Model::CharacterBoard::CharacterBoardMstModelRepository;

SCENE("CharacterSelect", CharacterSelectController);

Routine CharacterSelectController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  Manager::Bgm::BgmManager::PlayCommon();
  const auto characters = co_await CharacterModelRepository::GetCharacterModelList(
      ShowErrors([this] { OnTransitionSceneStart(SceneType::CharacterBoard); }));
  if (!characters) co_return;
  auto boards = CharacterBoardMstModelRepository::CreateAll();
  // A board stays only if one of the player's characters has its characterUniqueId.
  std::erase_if(boards, [&](const auto& board) {
    return std::ranges::none_of(*characters,
                                [&](const auto& job) { return job->CharacterUniqueId() == board->characterUniqueId; });
  });
  // Lower priority values come first, and boards with equal ones keep the order in which they were
  // created.
  std::ranges::stable_sort(boards, {}, [](const auto& board) { return board->priority; });
  Initialize(std::move(boards));
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void CharacterSelectController::Initialize(std::vector<CharacterBoardMstModel> currentCharacterBoardMstModelList) {
  characterSelectListScrollView->InitializeSetData(std::move(currentCharacterBoardMstModelList));
}

void CharacterSelectController::OnClickCharacter(const CharacterBoardMstModel& characterBoardMstModel) {
  constexpr float transitionTime = 0.3f;
  OnTransitionSceneStart("CharacterBoard", CharacterBoardInitialData{characterBoardMstModel->characterUniqueId}, {},
                         transitionTime);
}

}  // namespace Varek::Controller::CharacterBoard
