/*
 * Moves the home screen between its three faces by giving the animator a number, and locks touches
 * on all of them until the animator has come to rest. Each turn passes through Turn, which refuses
 * a wrong starting face or a second turn, and OnStateEnter ends it.
 */
#include "game/controller/my_page/MyPageFadeView.h"

#include "engine/ui/CanvasGroup.h"

namespace Varek::Controller::MyPage {

namespace {

// Indexed with the value of Face, so the order must match that enum.
constexpr const char* restingStates[] = {"MyPageFadeWait", "StoryPageWait", "OpenStory"};  // by face

void SetTouchable(const Component& part, bool isTouchable) {
  part.GetObject().NeedComponent<CanvasGroup>()->SetBlocksTouches(isTouchable);
}

}  // namespace

void MyPageFadeView::OnCreate() {
  switchViewButton->onClick.Add({this, &MyPageFadeView::OnSetSwitchMyPageView});
  myPageStoryPopUpParts->buttonGroup->backButton->onClick.Add({this, &MyPageFadeView::SetMyPageBackUiFadeIn});
  myPageStoryPopUpParts->buttonGroup->storyButton->onClick.Add({this, &MyPageFadeView::OnSetMyPageOpenStory});
  myPageStoryPopUpParts->storyPanel->closeButton->onClick.Add({this, &MyPageFadeView::OnSetMyPageCloseStory});
}

// The animator begins anew after a detail screen.
void MyPageFadeView::OnEnable() {
  face = Face::Parts;
  // A turn cut short by leaving would otherwise block every later one.
  isTurning = false;
  SetUiMask(face);
}

void MyPageFadeView::SetMyPageOpenStory(const Model::Character::CharacterModel& characterModel) {
  // An open story keeps its contents.
  if (face != Face::Story) myPageStoryPopUpParts->SetUI(characterModel);
}

void MyPageFadeView::OnSetSwitchMyPageView() {
  if (!GoBack()) SetMyPageUiFadeOut();
}

bool MyPageFadeView::GoBack() {
  if (face == Face::Parts) return false;
  if (face == Face::Story)
    OnSetMyPageCloseStory();
  else
    SetMyPageBackUiFadeIn();
  // True even if Turn refused because another turn is running, so the caller treats the press as
  // used.
  return true;
}

void MyPageFadeView::SetMyPageUiFadeOutImmediately() {
  // The same test as in Turn, made earlier so that no trigger is set for a turn that would be
  // refused.
  if (face != Face::Parts || isTurning) return;
  myPageFade->SetTrigger("OpenStoryImmediately");
  SetMyPageUiFadeOut();
}

void MyPageFadeView::Turn(Face from, Face to, Request request) {
  if (face != from || isTurning) return;
  // Already the target while the animation runs, which lets OnStateEnter know the state to wait
  // for.
  face = to;
  isTurning = true;
  SetUiMask(std::nullopt);
  myPageFade->SetInteger("OpenStory", static_cast<int>(request));
}

void MyPageFadeView::OnStateEnter(Animator& animator, const AnimatorStateInfo& state, int layer) {
  if (!state.IsName(restingStates[static_cast<int>(face)])) return;
  isTurning = false;
  SetUiMask(face);
}

// An empty value equals no face, so it locks all three.
void MyPageFadeView::SetUiMask(std::optional<Face> touchable) {
  SetTouchable(*myPageParts, touchable == Face::Parts);
  SetTouchable(*myPageStoryPopUpParts->buttonGroup, touchable == Face::Character);
  SetTouchable(*myPageStoryPopUpParts->storyPanel, touchable == Face::Story);
}

}  // namespace Varek::Controller::MyPage
