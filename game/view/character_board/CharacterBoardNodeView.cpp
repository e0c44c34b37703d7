/*
 * Draws the nodes of a board and plays the effects with which they open. Initialize ends in the
 * virtual SetWait and SetLockState, so each kind of node dresses itself. ReleaseEffect plays the
 * opening over several frames, while SetAcquired shows its result at once. Skill nodes shape their
 * line by which brothers the controller reports as acquired, so opening one node also redraws the
 * lines of its lit brothers. Particles are copies of templates, and Remove both destroys a copy
 * and clears its ref.
 */
#include "game/view/character_board/CharacterBoardNodeView.h"

#include "engine/core/Time.h"
#include "engine/motion/Tween.h"
#include "game/view/common/Copies.h"

namespace Varek::View::CharacterBoard {

using Define = CharacterBoardDefine;

bool CharacterBoardParticles::IsPlaying() const {
  return std::ranges::any_of(fountains, [](const auto& each) { return each->IsPlaying(); });
}

void CharacterBoardParticles::Stop() {
  // Tells OnDisable that the effect is over. One that is merely hidden with its tree stays active
  // and comes back with it.
  isStopped = true;
  for (const auto& each : fountains) each->Stop();
}

// Shown again with its tree, it would start anew.
void CharacterBoardParticles::OnDisable() {
  if (isStopped) GetObject().SetActive(false);
}

// The screen is masked while a node is opened, so that nothing authored may hold it up for longer.
static constexpr double longestEffect = 5;

// The deadline is taken once, when the wait begins: started at 12.0 it ends by 17.0, even if a
// fountain loops.
Routine CharacterBoardParticles::WaitForEnd() const {
  co_await Until([this, end = Time::Now() + longestEffect] { return !IsPlaying() || Time::Now() >= end; });
}

// The fields are filled before the virtual calls, so that an override finds the id, the place and
// the parent. The line isn't kept here; skill nodes store it themselves.
void CharacterBoardNodeView::Initialize(const CharacterBoardNodeModel& nodeModel, const SpritePtr& iconImageSprite,
                                        CharacterBoardLockState lockState, const Ref<CharacterBoardNodeView>& parent,
                                        const Ref<CharacterBoardLineView>& lineView, bool isLineEnable) {
  nodeMstId = nodeModel.NodeMstId();
  nodePositionX = nodeModel.NodePositionX();
  nodePositionY = nodeModel.NodePositionY();
  isLineEnableNode = isLineEnable;
  parentNodeView = parent;
  if (iconImageSprite || isLineEnableNode) SetIconImageSprite(iconImageSprite);  // gates and seals have their own
  SetWait();
  SetLockState(lockState);
}

void CharacterBoardNodeView::SetPosition(Vector2 position) { RectTransform().SetAnchoredPosition(position); }
// One frame is all that a kind without an effect of its own takes, so a caller can await any node
// alike.
Routine CharacterBoardNodeView::ReleaseEffect(ICharacterBoard& controller) { co_await NextFrame(); }

void CharacterBoardNodeView::SetIconImageSprite(const SpritePtr& sprite) {
  iconImage->SetSprite(sprite);
  iconImage->SetEnabled(sprite != nullptr);
}

// Climbs past ancestors that lines don't lead to: with A above a gate without lines and B below
// it, B's line begins at A. Null if no ancestor has lines.
Ref<CharacterBoardNodeView> CharacterBoardNodeView::GetLineParentNode(Ref<CharacterBoardNodeView> parentNodeView) {
  while (parentNodeView && !parentNodeView->isLineEnableNode) parentNodeView = parentNodeView->parentNodeView;
  return parentNodeView;
}

void CharacterBoardNodeView::SetBrotherNode(NodeViews left, NodeViews right) {
  leftBrotherNodeView = std::move(left);
  rightBrotherNodeView = std::move(right);
}

// With the parent in row 1 and this node in row 3, half a row is 0.5 / 2 = 0.25 of the way. Nodes
// in the same row get 0.5, which avoids a division by zero.
float CharacterBoardNodeView::GetParentToRelayVecRate(const CharacterBoardNodeView& parentNodeView) const {
  const int rows = nodePositionY - parentNodeView.nodePositionY;
  return rows == 0 ? 0.5f : 0.5f / static_cast<float>(rows);
}

Ref<CharacterBoardParticles> CharacterBoardNodeView::InstantiateParticle(const Ref<CharacterBoardParticles>& original,
                                                                         const Ref<SceneObject>& parent) const {
  return AddCopy(original, parent ? parent.Get() : &GetObject());
}

// Takes the ref itself, so that the holder's is cleared too and a second call does nothing.
static void Remove(Ref<CharacterBoardParticles>& particles) {
  if (particles) particles->GetObject().Destroy();
  particles = nullptr;
}

// The base calls SetWait while isSelectNode is still unset. That makes no difference, since Wait
// shows no ready particles at either kind of skill node.
void CharacterBoardNodeViewSkill::Initialize(const CharacterBoardNodeModel& nodeModel, const SpritePtr& iconImageSprite,
                                             CharacterBoardLockState lockState,
                                             const Ref<CharacterBoardNodeView>& parentNodeView,
                                             const Ref<CharacterBoardLineView>& line, bool isLineEnableNode) {
  CharacterBoardNodeView::Initialize(nodeModel, iconImageSprite, lockState, parentNodeView, line, isLineEnableNode);
  lineView = line;
  if (lineView) lineView->Initialize();
  const auto& abilities = nodeModel.AbilityMstModelArray();
  for (const auto& ability : abilities)
    if (ability) abilityNameDictionary[ability->characterBoardAbilityMstId] = ability->name;
  isSelectNode = nodeModel.HasChoice();
  // With a choice there is no name yet: SetAcquired asks the controller which ability was taken.
  if (!isSelectNode && !abilities.empty()) statusAbilityMstId = abilities[0].OrBlank().characterBoardAbilityMstId;
  SetStatusVisible(true);
}

int CharacterBoardNodeViewSkill::LineSiblingIndex() const {
  return lineView ? lineView->GetSiblingIndex() : CharacterBoardNodeView::LineSiblingIndex();
}

// Needs Initialize first, which provides both the line and the parent it starts from. A node
// without either is only moved.
void CharacterBoardNodeViewSkill::SetPosition(Vector2 position) {
  CharacterBoardNodeView::SetPosition(position);
  if (const auto parent = LineParentNodeView(); parent && lineView) lineView->SetPosition(*this, *parent);
}

// An id without a known name leaves the old text in place; the invalid id hides the text whatever
// is asked for.
void CharacterBoardNodeViewSkill::SetStatusVisible(bool set) {
  const auto name = abilityNameDictionary.find(statusAbilityMstId);
  if (name != abilityNameDictionary.end()) statusText->SetText(name->second);
  statusText->GetObject().SetActive(set && statusAbilityMstId != Define::InvalidAbilityMstId);
}

void CharacterBoardNodeViewSkill::SetState(EState state) {
  // Indexed by EState, so the order must follow the enum. Wait sends no trigger.
  static constexpr const char* triggers[] = {nullptr, "GetReady", "Get", "Acquired"};
  if (const char* trigger = triggers[static_cast<int>(state)]) animator->SetTrigger(trigger);
  // A node with a choice keeps its particles in Get and Acquired too; others have them only in
  // GetReady.
  ShowGetReadyParticle(state == EState::GetReady || (state != EState::Wait && isSelectNode));
}

bool CharacterBoardNodeViewSkill::IsState(EState state) const {
  static constexpr const char* names[] = {"Base Layer.Wait", "Base Layer.GetReady", "Base Layer.Get",
                                          "Base Layer.Acquired"};
  return animator->CurrentState(animatorBaseLayerIndex).IsName(names[static_cast<int>(state)]);
}
bool CharacterBoardNodeViewSkill::IsLockState(CharacterBoardLockState lockState) const {
  static constexpr const char* names[] = {"Lock Layer.Closed", "Lock Layer.Ready", "Lock Layer.Open",
                                          "Lock Layer.Opened"};
  return animator->CurrentState(animatorLockLayerIndex).IsName(names[static_cast<int>(lockState)]);
}
// An animator that is switched off doesn't count as busy, whatever state it was left in.
bool CharacterBoardNodeViewSkill::IsEffectAnimation() const {
  return animator->IsActiveAndEnabled() && (IsState(EState::Get) || IsLockState(CharacterBoardLockState::Open));
}

void CharacterBoardNodeViewSkill::ShowGetReadyParticle(bool isOn) {
  if (!isOn && getReadyParticleInstance) getReadyParticleInstance->Stop();
  if (isOn && !getReadyParticleInstance) getReadyParticleInstance = InstantiateParticle(getReadyParticlePrefab);
}

// Closed sends the animator nothing. Only Open bursts, on the lock's image and with a fresh copy
// each time; any other state lets a burst that is still there run out.
void CharacterBoardNodeViewSkill::SetLockState(CharacterBoardLockState lockState) {
  using enum CharacterBoardLockState;
  if (lockState == Opened) animator->SetBool("LockOpened", true);
  if (lockState == Open) animator->SetTrigger("LockOpen");
  if (lockState == Ready) animator->SetBool("LockReady", true);
  if (lockState == Open) {
    Remove(lockReleaseParticleInstance);
    lockReleaseParticleInstance = InstantiateParticle(lockReleaseParticlePrefab, &lockRectTransform->GetObject());
  } else if (lockReleaseParticleInstance) {
    lockReleaseParticleInstance->Stop();
  }
}

// Also called on nodes that are acquired already, when a brother opens: the joints depend on the
// brothers and must be worked out again.
void CharacterBoardNodeViewSkill::SetAcquired(const ICharacterBoard& controller) {
  if (isSelectNode) statusAbilityMstId = controller.GetChooseAbilityMstId(NodeMstId());
  SetState(EState::Acquired);
  const auto joints = GetLineJointArray(controller);
  if (lineView && joints) lineView->SetAcquiredState({.lineJointArray = *joints});
  SetStatusVisible(true);
}

// The joints are those at the start, at the turn below the parent, and at the turn above this
// node. Example: parent in column 2, this node in column 4, lit brothers in columns 1 and 5. That
// sets isLeft and isRight, and gives None, T_180 and T.
std::optional<CharacterBoardLineView::Joints> CharacterBoardNodeViewSkill::GetLineJointArray(
    const ICharacterBoard& controller) const {
  using enum CharacterBoardLineJoint;
  const auto parent = LineParentNodeView();
  if (!parent) return {};
  const int column = parent->NodePositionX();
  // Lit lines that go to the left of the parent, to its right, and straight down.
  bool isLeft = false, isRight = false, isBelow = false;
  const auto look = [&](const NodeViews& brothers, bool& beyond) {
    for (const auto& brother : brothers) {
      const int side = brother->NodePositionX() - column;
      if (!controller.IsNodeAcquired(brother->NodeMstId())) continue;
      if (side == 0) isBelow = true;
      // The address tells which list is being read. A left brother counts only if it is left of
      // the parent's column, a right one only if right of it; a brother between the parent and
      // this node sets neither flag.
      if (&beyond == &isLeft ? side < 0 : side > 0) beyond = true;
    }
  };
  look(LeftBrotherNodeView(), isLeft);
  look(RightBrotherNodeView(), isRight);

  if (NodePositionX() == column)
    return {{None, isLeft && isRight ? Cross : isRight ? T_90 : isLeft ? T_270 : None, None}};
  // On this side isLeft means that a lit line runs on past this node, so its own turn becomes a T
  // instead of a corner.
  if (NodePositionX() < column)
    return {{None, isBelow ? (isRight ? Cross : T_270) : (isRight ? T_180 : L_90), isLeft ? T : L_270}};
  return {{None, isBelow ? (isLeft ? Cross : T_90) : (isLeft ? T_180 : L), isRight ? T : L_180}};
}

// Finds where the growing line has to start, so that it doesn't run again over what lit brothers
// already show. Each lit brother can only push the start further along.
CharacterBoardLineView::GetStateParam CharacterBoardNodeViewSkill::CreateLineGetStateParam(
    const ICharacterBoard& controller) const {
  CharacterBoardLineView::GetStateParam param;
  const auto parent = LineParentNodeView();
  if (!parent) return param;
  const int way = NodePositionX() - parent->NodePositionX();
  auto& [start, time, joints] = param;
  const auto skip = [&](const Ref<CharacterBoardNodeView>& brother) {
    const int brothersWay = brother->NodePositionX() - parent->NodePositionX();
    if (way == 0) {
      // Straight down, the line shares just the half row before the turn with its brothers.
      time = std::clamp(GetParentToRelayVecRate(*parent), 0.0f, 1.0f);
    } else if (way * brothersWay < 0) {
      // A brother on the other side shares the way down to the turn, but nothing after it.
      start = std::max(start, Define::BranchLineRelayIndex);
    } else if (std::abs(way) <= std::abs(brothersWay)) {
      // A brother as far out or further has lit the whole crosswise part, so only the last piece
      // down remains.
      start = Define::BranchLineDestIndex;
      time = 0;
    } else if (start < Define::BranchLineDestIndex) {
      start = Define::BranchLineRelayIndex;
      // A nearer brother has lit part of the crosswise way: one at 1 column of 3 leaves the line
      // to start at 1/3. The furthest of them wins, and one straight below gives 0.
      time = std::max(time, static_cast<float>(brothersWay) / static_cast<float>(way));
    }
  };
  for (const auto* brothers : {&LeftBrotherNodeView(), &RightBrotherNodeView()})
    for (const auto& brother : *brothers)
      if (controller.IsNodeAcquired(brother->NodeMstId())) skip(brother);
  // There is a value here, because the parent was checked above.
  joints = *GetLineJointArray(controller);
  return param;
}

// The line runs first and the burst follows when it has arrived. The line's particles were only
// stopped, so that the last could fly on during the burst; they are removed at the end.
Routine CharacterBoardNodeViewSkill::ReleaseEffect(ICharacterBoard& controller) {
  SetState(EState::Get);
  if (lineView) {
    controller.PlaySound(Define::SeLineMove());
    co_await LineReleaseEffect(controller);
  }
  controller.PlaySound(Define::SeSkillRelease());
  controller.UpdateDetailView();
  auto burst = InstantiateParticle(skillReleaseParticlePrefab);
  co_await burst->WaitForEnd();
  Remove(burst);
  Remove(lineParticleInstance);
}

Routine CharacterBoardNodeViewSkill::LineReleaseEffect(ICharacterBoard& controller) {
  lineView->SetGetState(CreateLineGetStateParam(controller));
  // The start of the new line is settled before this. Lit brothers then redraw their joints, which
  // may gain a branch.
  for (const auto* brothers : {&LeftBrotherNodeView(), &RightBrotherNodeView()})
    for (const auto& brother : *brothers)
      if (controller.IsNodeAcquired(brother->NodeMstId())) brother->SetAcquired(controller);
  co_await NextFrame();

  Remove(lineParticleInstance);
  lineParticleInstance = InstantiateParticle(lineParticlePrefab);
  const double end = Time::Now() + longestEffect;
  // Follows the tip of the line frame by frame. The particles are placed once before the first
  // check, and the deadline ends the loop if the line never leaves its state.
  do {
    lineParticleInstance->GetObject().GetTransform().SetAnchoredPosition(lineView->LineTopPosition());
    co_await EndOfFrame();
  } while (lineView->IsGetState() && Time::Now() < end);
  lineParticleInstance->Stop();
}

// Called again, it keeps the particles that are there.
void CharacterBoardNodeViewRouteBlock::SetWait() {
  if (!routeBlockParticleInstance) routeBlockParticleInstance = InstantiateParticle(routeBlockParticlePrefab);
}

void CharacterBoardNodeViewRouteBlock::SetAcquired(const ICharacterBoard& controller) {
  Remove(routeBlockParticleInstance);
  DisableIconImage();
}

// The icon goes at once, and the standing particles shrink while the burst plays. SetAcquired has
// to come last, as it destroys the particles being scaled.
Routine CharacterBoardNodeViewRouteBlock::ReleaseEffect(ICharacterBoard& controller) {
  DisableIconImage();
  auto burst = InstantiateParticle(releaseParticlePrefab);
  if (routeBlockParticleInstance) Tween::Scale(routeBlockParticleInstance, 0, 1);
  controller.PlaySound(Define::SeRouteBlockRelease());
  co_await burst->WaitForEnd();
  Remove(burst);
  SetAcquired(controller);
}

// Nothing here takes the particles away again: a seal keeps the base's empty SetAcquired and its
// release of one frame.
void CharacterBoardNodeViewSealBlock::SetWait() {
  if (!sealBlockParticleInstance) sealBlockParticleInstance = InstantiateParticle(sealBlockParticlePrefab);
}

}  // namespace Varek::View::CharacterBoard
