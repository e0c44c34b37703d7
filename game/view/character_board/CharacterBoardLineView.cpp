/*
 * Lays out and animates the lines between a child node and its parent, either as one straight bar
 * or as a branch of pieces with a bend at each turn. SetPosition must come first: it fixes the
 * geometry, the animation speeds and, for a branch, the reach by which ComeToFront sorts. After
 * that, SetAcquiredState shows a line as already drawn, while SetGetState draws it from the parent
 * towards the child. LineTopPosition tells where the tip is meanwhile, measured from the child's
 * position.
 */
#include "game/view/character_board/CharacterBoardLineView.h"

#include "engine/ui/looks/SpriteSource.h"
#include "game/view/character_board/CharacterBoardNodeView.h"

namespace Varek::View::CharacterBoard {

using Define = CharacterBoardDefine;

void CharacterBoardLineView::SetAcquiredState(const AcquiredStateParam& param) { SetAnimatorTrigger("Acquired"); }
void CharacterBoardLineView::SetGetState(const GetStateParam& param) { SetAnimatorTrigger("Get"); }

void CharacterBoardLineView::ShowJoint(const Ref<Image>& jointImage, CharacterBoardLineJoint joint) const {
  using enum CharacterBoardLineJoint;
  // Relies on the L values and the T values each standing in unbroken order, a quarter turn apart.
  // Values outside both groups, other than Cross, hide the joint.
  const bool isL = joint >= L && joint <= L_270, isT = joint >= T && joint <= T_270;
  jointImage->GetObject().SetActive(isL || isT || joint == Cross);
  if (!jointImage->GetObject().IsActiveSelf()) return;
  // The distance from the first of the group is the number of quarter turns: L_270 is 3 after L
  // and gives 270 degrees.
  const int quarters = isL   ? static_cast<int>(joint) - static_cast<int>(L)
                       : isT ? static_cast<int>(joint) - static_cast<int>(T)
                             : 0;
  jointImage->SetSprite(SpriteSource::Find(isL ? jointLSprite : isT ? jointTSprite : jointCrossSprite));
  jointImage->GetObject().GetTransform().SetRotation(90.0f * static_cast<float>(quarters));
}

// Acts on the first call and does nothing afterwards. Lines in front stand in order of falling
// reach, and a new one goes before the first with a smaller reach. The siblings must all be lines,
// as their component is used directly.
void CharacterBoardLineView::ComeToFront() {
  if (std::exchange(isInFront, true)) return;
  const auto& lines = GetObject().Parent()->Children();
  const auto above = std::ranges::find_if(lines, [this](const SceneObject* object) {
    const auto line = object->GetComponent<CharacterBoardLineView>();
    return line->isInFront && line->reach < reach;
  });
  // Without this one among them those behind move up.
  const auto place = static_cast<int>(above - lines.begin());
  // From index 1 to place 3, the line ends at 2, because its removal has moved the target down by
  // one.
  GetObject().SetSiblingIndex(GetObject().SiblingIndex() < place ? place - 1 : place);
}

void CharacterBoardLineViewStraight::SetPosition(const CharacterBoardNodeView& childNodeView,
                                                 const CharacterBoardNodeView& parentNodeView) {
  parentPosition = parentNodeView.RectTransform().AnchoredPosition();
  childPosition = childNodeView.RectTransform().AnchoredPosition();
  const Vector2 way = parentPosition - childPosition;
  // Nodes in the same place would give 0, by which the speed below is divided.
  const float length = std::max(way.Length(), 1.0f);
  auto& rect = GetObject().GetTransform();
  rect.SetAnchoredPosition(childPosition + way / 2);
  // Turns radians into degrees. The bar stands upright at rotation 0, hence the 90: a way of (0,
  // 100) gives 0, one of (100, 0) gives -90.
  rect.SetRotation(std::atan2(way.y, way.x) * 57.29578f - 90);
  rect.SetSize({rect.Size().x, length});
  foregroundImage->GetObject().GetTransform().SetSize(rect.Size());
  // Speed falls as length grows, so a line twice as long takes twice the time and the tip keeps
  // the same pace.
  animator->SetSpeed(AnimationSpeedBaseHeight / length);
  const float relay = way.y * childNodeView.GetParentToRelayVecRate(parentNodeView);
  // Starts at the parent's end, way / 2 from the middle, and goes down by the relay's share: with
  // a height of 100 and a rate of 0.3 it lies at 50 - 30 = 20.
  jointImage->GetObject().GetTransform().SetAnchoredPosition(way / 2 - Vector2{0, relay});
}

Vector2 CharacterBoardLineViewStraight::LineTopPosition() const {
  return (parentPosition - childPosition) * (1 - foregroundImage->GetObject().GetTransform().Scale().y);
}

void CharacterBoardLineViewStraight::SetAcquiredState(const AcquiredStateParam& param) {
  ComeToFront();
  CharacterBoardLineView::SetAcquiredState(param);
  ShowJoint(jointImage, param.lineJointArray[Define::BranchLineRelayIndex]);
}

void CharacterBoardLineViewStraight::SetGetState(const GetStateParam& param) {
  ComeToFront();
  // Plays the state directly instead of by trigger, since it may have to begin part of the way
  // through.
  animator->Play(GetStateName, 0, param.startAnimeNormalizeTime);
  ShowJoint(jointImage, param.lineJointArray[Define::BranchLineRelayIndex]);
}

void CharacterBoardLineViewBranch::LineView::Set(int index, const SetInfo& info, float speedRate) {
  constexpr float lineForegroundShorten = 8, backgroundLineExtend = 3;  // the joints lie there
  startPosition = info.startPosition;
  destPosition = info.destPosition;
  auto& rect = GetObject().GetTransform();
  rect.SetAnchoredPosition(info.anchoredPosition);
  rect.SetRotation(info.angle);
  const float width = rect.Size().x, length = info.lineSizeY;
  // The relay piece has a joint at both ends and loses 16, the others 8: of a length of 100, 84 or
  // 92 are drawn.
  const float shorten = index == Define::BranchLineRelayIndex ? 2 * lineForegroundShorten : lineForegroundShorten;
  const float extend = index == Define::BranchLineDestIndex ? 0 : backgroundLineExtend;
  // A piece shorter than its joints would come out negative, and the speed is divided by this.
  const float drawn = std::max(length - shorten, 1.0f);
  rect.SetSize({width, length});
  backgroundImage->GetObject().GetTransform().SetSize({width, length + extend});
  foregroundImage->GetObject().GetTransform().SetSize({width, drawn});
  lineAnimator->SetSpeed(AnimationSpeedBaseHeight / drawn * speedRate);
}

// The same reckoning as for a straight line, but between the ends of this piece.
Vector2 CharacterBoardLineViewBranch::LineView::ForegroundTopPosition() const {
  const float share = foregroundImage->GetObject().GetTransform().Scale().y;
  return destPosition + (startPosition - destPosition) * (1 - share);
}

void CharacterBoardLineViewBranch::SetPosition(const CharacterBoardNodeView& childNodeView,
                                               const CharacterBoardNodeView& parentNodeView) {
  constexpr float LineAnimationSpeedMaxRate = 1.75f, LineAnimationSpeedMaxSizeRate = 4;
  const Vector2 child = childNodeView.RectTransform().AnchoredPosition();
  const Vector2 way = parentNodeView.RectTransform().AnchoredPosition() - child;
  // Splits the height at the relay. A way of (-60, 100) with a rate of 0.4 gives up 40 and down
  // 60, so the branch runs from (-60, 100) to (-60, 60), across to (0, 60) and down to (0, 0), the
  // child.
  const Vector2 up{0, way.y * childNodeView.GetParentToRelayVecRate(parentNodeView)}, down{0, way.y - up.y};
  GetObject().GetTransform().SetAnchoredPosition(child);
  reach = std::abs(way.x);

  // Listed from parent to child, the order in which Draw plays them. Positions are relative to the
  // child, where the object itself was put.
  const LineView::SetInfo pieces[] = {
      {way, way - up, way - up / 2, 0, std::abs(up.y)},
      {way - up, down, way - up - Vector2{way.x / 2, 0}, way.x < 0 ? 90.0f : -90.0f, std::abs(way.x)},
      {down, {}, down / 2, down.y < 0 ? 180.0f : 0.0f, std::abs(down.y)},
  };
  float length = 0;
  for (const auto& piece : pieces) length += piece.lineSizeY;
  // Longer branches draw faster, up to a limit: twice the base height gives 2 / 4 * 1.75 = 0.875,
  // and four times or more gives 1.75.
  const float rate = std::min(length / AnimationSpeedBaseHeight, LineAnimationSpeedMaxSizeRate) /
                     LineAnimationSpeedMaxSizeRate * LineAnimationSpeedMaxRate;
  // A joint sits where the piece of the same index begins. There may be fewer joints than pieces.
  for (int i = 0; i < std::ssize(lineViewArray) && i < std::ssize(pieces); i++) {
    lineViewArray[i]->Set(i, pieces[i], rate);
    if (i < std::ssize(jointImageArray))
      jointImageArray[i]->GetObject().GetTransform().SetAnchoredPosition(pieces[i].startPosition);
  }
}

// Passes the trigger to every piece, so the base class's SetAcquiredState works for a branch too.
void CharacterBoardLineViewBranch::SetAnimatorTrigger(const char* name) {
  for (const auto& piece : lineViewArray) piece->LineAnimator()->SetTrigger(name);
}

// Pieces before visibleLineIndex are switched off. The joint is decided separately, by its own
// value.
void CharacterBoardLineViewBranch::SetVisible(int index, int visibleLineIndex, CharacterBoardLineJoint joint) {
  lineViewArray[index]->GetObject().SetActive(index >= visibleLineIndex);
  if (index < std::ssize(jointImageArray)) ShowJoint(jointImageArray[index], joint);
}

void CharacterBoardLineViewBranch::SetAcquiredState(const AcquiredStateParam& param) {
  ComeToFront();
  // lineJointArray needs an entry for each piece, even for one without a joint image.
  for (int i = 0; i < std::ssize(lineViewArray); i++) SetVisible(i, param.visibleLineIndex, param.lineJointArray[i]);
  CharacterBoardLineView::SetAcquiredState(param);
}

void CharacterBoardLineViewBranch::SetGetState(const GetStateParam& param) {
  ComeToFront();
  // Two drawings at once would both move currentLineIndex.
  drawing.Stop();
  drawing = StartTask(Draw(param));
}

// Draws one piece after another and keeps its own copy of param across the waits. The index is a
// member because LineTopPosition needs it.
Routine CharacterBoardLineViewBranch::Draw(GetStateParam param) {
  for (currentLineIndex = 0; currentLineIndex < std::ssize(lineViewArray); currentLineIndex++) {
    const int index = currentLineIndex;
    SetVisible(index, param.startLineIndex, param.lineJointArray[index]);
    if (index < param.startLineIndex) continue;
    const auto& piece = *lineViewArray[index];
    // The start time holds for the first piece drawn; the exchange leaves 0 for those after it.
    piece.LineAnimator()->Play(GetStateName, 0, std::exchange(param.startAnimeNormalizeTime, 0.0f));
    // Gives the state a frame to begin, so that a piece just started is not taken for a finished
    // one.
    co_await NextFrame();
    co_await Until([&piece] { return !piece.IsGetState(); });
  }
}

bool CharacterBoardLineViewBranch::IsGetState() const {
  // The routine counts as well, because between two pieces none of them may be in the state.
  return drawing.IsRunning() ||
         std::ranges::any_of(lineViewArray, [](const auto& piece) { return piece->IsGetState(); });
}

Vector2 CharacterBoardLineViewBranch::LineTopPosition() const {
  if (lineViewArray.empty()) return {};
  const int last = static_cast<int>(lineViewArray.size()) - 1;
  // After a full drawing currentLineIndex equals the number of pieces, so it is held at the last:
  // with 3 pieces, 3 becomes 2.
  return lineViewArray[std::min(currentLineIndex, last)]->ForegroundTopPosition();
}

}  // namespace Varek::View::CharacterBoard
