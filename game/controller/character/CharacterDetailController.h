/*
 * Declares the screen for one job, where clicks lead to a few private steps. The left and right
 * buttons go to Page and differ only in the sign of the step, and both costume buttons start the
 * same ChangeCharaVisual task. Longer work stands in Routines, so that a click handler need not
 * wait for its end.
 */
#pragma once
#include "game/controller/common/DetailScreen.h"
#include "game/event_handler/character/CharacterDetailInitialData.h"
#include "game/view/card_detail/JobDetailParts.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::Character {

// The details of one job. The player pages through the opener's list, reads the story, and changes the costume.
class CharacterDetailController : public DetailScreen,
                                  public ICharacterDetailEventHandler,
                                  public IJobConfirmGvgSpecialEffectButtonEventHandler,
                                  public IChangeCharaVisualSEventHandler,
                                  public IChangeCharaVisualLEventHandler {
 public:
  using InitialData = CharacterDetailInitialData;

  void Initialize(const BaseInitialData& data) override;
  void OnLeftButtonClicked() { Page(-1); }
  void OnRightButtonClicked() { Page(1); }
  void OnCheckStoryOpen(Ref<SceneObject> jobStoryParts) override;
  void OnClickJobConfirmGvgSpecialEffectButton() override;
  void OnChangeCharaVisualSButtonClicked() override { StartTask(ChangeCharaVisual()); }
  void OnChangeCharaVisualLButtonClicked() override { StartTask(ChangeCharaVisual()); }

 private:
  void OnStart() override;
  // The fade is left to jobDetailParts, so that part must be wired before the screen can fade out.
  void Fadeout() override { jobDetailParts->CharacterDetailPopupFadeout(); }
  Routine Load();
  JobDetail Describe() const;
  void Page(int step);
  Routine ChangeCharaVisual();
  Routine OpenStoryAsync(Ref<SceneObject> jobStoryParts);

  WIRED(JobDetailParts, jobDetailParts);
  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  // Until something else is assigned, characterMstId is 2 and the other two are 0.
  int characterMstId = 2, characterDataId{}, multipleCharacterMstId{};
  CharacterModels characterModelList;
  Ptr<CharacterModel> characterModel;
  bool isInitialized = false;
};

}  // namespace Varek::Controller::Character
