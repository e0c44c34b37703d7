#pragma once
#include "engine/motion/Animator.h"
#include "game/view/my_page/MyPageParts.h"
#include "game/view/my_page/popup/MyPageStoryPopUpParts.h"

namespace Varek::Controller::MyPage {

// The three faces of the home screen: with all its parts, the character alone, and the character's story. The masks
// keep fingers from what is fading or out of sight.
class MyPageFadeView : public Component, public IAnimatorListener {
 public:
  void SetMyPageOpenStory(const Model::Character::CharacterModel& characterModel);

  void OnSetSwitchMyPageView();
  void SetMyPageUiFadeOut() { Turn(Face::Parts, Face::Character, Request::FadeOut); }
  void SetMyPageBackUiFadeIn() { Turn(Face::Character, Face::Parts, Request::FadeIn); }
  void SetMyPageUiFadeOutImmediately();
  void OnSetMyPageOpenStory() { Turn(Face::Character, Face::Story, Request::OpenStory); }
  void OnSetMyPageCloseStory() { Turn(Face::Story, Face::Character, Request::CloseStory); }
  // One face back; false when the parts are there already.
  bool GoBack();

  WIRED(Button, switchViewButton);  // lies over the character
  WIRED(View::MyPage::MyPageParts, myPageParts);
  WIRED(View::MyPage::MyPageStoryPopUpParts, myPageStoryPopUpParts);

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  enum class Face { Parts, Character, Story };
  enum class Request { FadeOut = 1, OpenStory, CloseStory, FadeIn };  // the values of the animator's "OpenStory"

  void Turn(Face from, Face to, Request request);
  void SetUiMask(std::optional<Face> touchable);
  void OnStateEnter(Animator& animator, const AnimatorStateInfo& state, int layer) override;

  WIRED_SELF(Animator, myPageFade);
  Face face = Face::Parts;
  bool isTurning = false;
};

}  // namespace Varek::Controller::MyPage
