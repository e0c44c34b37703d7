#include "game/view/character_board/CharacterBoardNodeView.h"

#include "engine/core/Time.h"
#include "engine/motion/Tween.h"
#include "game/view/common/Copies.h"

namespace Varek::View::CharacterBoard {

using Define = CharacterBoardDefine;
using Node = CharacterBoardNodeView;
using Skill = CharacterBoardNodeViewSkill;
using RouteBlock = CharacterBoardNodeViewRouteBlock;
using SealBlock = CharacterBoardNodeViewSealBlock;

bool CharacterBoardParticles::IsPlaying() const {
  return std::ranges::any_of(fountains, [](const auto& each) { return each->IsPlaying(); });
}

void CharacterBoardParticles::Stop() {
  isStopped = true;
  for (const auto& each : fountains) each->Stop();
}

// Shown again with its tree, it would start anew.
void CharacterBoardParticles::OnDisable() {
  if (isStopped) GetObject().SetActive(false);
}

// The screen is masked while a node is opened, so that nothing authored may hold it up for longer.
static constexpr double longestEffect = 5;

Routine CharacterBoardParticles::WaitForEnd() const {
  co_await Until([this, end = Time::Now() + longestEffect] { return !IsPlaying() || Time::Now() >= end; });
}

void Node::Initialize(const CharacterBoardNodeModel& nodeModel, const SpritePtr& iconImageSprite,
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

void Node::SetPosition(Vector2 position) { RectTransform().SetAnchoredPosition(position); }
Routine Node::ReleaseEffect(ICharacterBoard& controller) { co_await NextFrame(); }

void Node::SetIconImageSprite(const SpritePtr& sprite) {
  iconImage->SetSprite(sprite);
  iconImage->SetEnabled(sprite != nullptr);
}

Ref<Node> Node::GetLineParentNode(Ref<CharacterBoardNodeView> parentNodeView) {
  while (parentNodeView && !parentNodeView->isLineEnableNode) parentNodeView = parentNodeView->parentNodeView;
  return parentNodeView;
}

void Node::SetBrotherNode(NodeViews left, NodeViews right) {
  leftBrotherNodeView = std::move(left);
  rightBrotherNodeView = std::move(right);
}

float Node::GetParentToRelayVecRate(const CharacterBoardNodeView& parentNodeView) const {
  const int rows = nodePositionY - parentNodeView.nodePositionY;
  return rows == 0 ? 0.5f : 0.5f / static_cast<float>(rows);
}

Ref<CharacterBoardParticles> Node::InstantiateParticle(const Ref<CharacterBoardParticles>& original,
                                                       const Ref<SceneObject>& parent) const {
  return AddCopy(original, parent ? parent.Get() : &GetObject());
}

static void Remove(Ref<CharacterBoardParticles>& particles) {
  if (particles) particles->GetObject().Destroy();
  particles = nullptr;
}

void Skill::Initialize(const CharacterBoardNodeModel& nodeModel, const SpritePtr& iconImageSprite,
                       CharacterBoardLockState lockState, const Ref<CharacterBoardNodeView>& parentNodeView,
                       const Ref<CharacterBoardLineView>& line, bool isLineEnableNode) {
  Node::Initialize(nodeModel, iconImageSprite, lockState, parentNodeView, line, isLineEnableNode);
  lineView = line;
  if (lineView) lineView->Initialize();
  const auto& abilities = nodeModel.AbilityMstModelArray();
  for (const auto& ability : abilities)
    if (ability) abilityNameDictionary[ability->characterBoardAbilityMstId] = ability->name;
  isSelectNode = nodeModel.HasChoice();
  if (!isSelectNode && !abilities.empty()) statusAbilityMstId = abilities[0].OrBlank().characterBoardAbilityMstId;
  SetStatusVisible(true);
}

int Skill::LineSiblingIndex() const { return lineView ? lineView->GetSiblingIndex() : Node::LineSiblingIndex(); }

void Skill::SetPosition(Vector2 position) {
  Node::SetPosition(position);
  if (const auto parent = LineParentNodeView(); parent && lineView) lineView->SetPosition(*this, *parent);
}

void Skill::SetStatusVisible(bool set) {
  const auto name = abilityNameDictionary.find(statusAbilityMstId);
  if (name != abilityNameDictionary.end()) statusText->SetText(name->second);
  statusText->GetObject().SetActive(set && statusAbilityMstId != Define::InvalidAbilityMstId);
}

void Skill::SetState(EState state) {
  static constexpr const char* triggers[] = {nullptr, "GetReady", "Get", "Acquired"};
  if (const char* trigger = triggers[static_cast<int>(state)]) animator->SetTrigger(trigger);
  ShowGetReadyParticle(state == EState::GetReady || (state != EState::Wait && isSelectNode));
}

bool Skill::IsState(EState state) const {
  static constexpr const char* names[] = {"Base Layer.Wait", "Base Layer.GetReady", "Base Layer.Get",
                                          "Base Layer.Acquired"};
  return animator->CurrentState(animatorBaseLayerIndex).IsName(names[static_cast<int>(state)]);
}
bool Skill::IsLockState(CharacterBoardLockState lockState) const {
  static constexpr const char* names[] = {"Lock Layer.Closed", "Lock Layer.Ready", "Lock Layer.Open",
                                          "Lock Layer.Opened"};
  return animator->CurrentState(animatorLockLayerIndex).IsName(names[static_cast<int>(lockState)]);
}
bool Skill::IsEffectAnimation() const {
  return animator->IsActiveAndEnabled() && (IsState(EState::Get) || IsLockState(CharacterBoardLockState::Open));
}

void Skill::ShowGetReadyParticle(bool isOn) {
  if (!isOn && getReadyParticleInstance) getReadyParticleInstance->Stop();
  if (isOn && !getReadyParticleInstance) getReadyParticleInstance = InstantiateParticle(getReadyParticlePrefab);
}

void Skill::SetLockState(CharacterBoardLockState lockState) {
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

void Skill::SetAcquired(const ICharacterBoard& controller) {
  if (isSelectNode) statusAbilityMstId = controller.GetChooseAbilityMstId(NodeMstId());
  SetState(EState::Acquired);
  const auto joints = GetLineJointArray(controller);
  if (lineView && joints) lineView->SetAcquiredState({.lineJointArray = *joints});
  SetStatusVisible(true);
}

std::optional<CharacterBoardLineView::Joints> Skill::GetLineJointArray(const ICharacterBoard& controller) const {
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
      if (&beyond == &isLeft ? side < 0 : side > 0) beyond = true;
    }
  };
  look(LeftBrotherNodeView(), isLeft);
  look(RightBrotherNodeView(), isRight);

  if (NodePositionX() == column)
    return {{None, isLeft && isRight ? Cross : isRight ? T_90 : isLeft ? T_270 : None, None}};
  if (NodePositionX() < column)
    return {{None, isBelow ? (isRight ? Cross : T_270) : (isRight ? T_180 : L_90), isLeft ? T : L_270}};
  return {{None, isBelow ? (isLeft ? Cross : T_90) : (isLeft ? T_180 : L), isRight ? T : L_180}};
}

CharacterBoardLineView::GetStateParam Skill::CreateLineGetStateParam(const ICharacterBoard& controller) const {
  CharacterBoardLineView::GetStateParam param;
  const auto parent = LineParentNodeView();
  if (!parent) return param;
  const int way = NodePositionX() - parent->NodePositionX();
  auto& [start, time, joints] = param;
  const auto skip = [&](const Ref<CharacterBoardNodeView>& brother) {
    const int brothersWay = brother->NodePositionX() - parent->NodePositionX();
    if (way == 0) {
      time = std::clamp(GetParentToRelayVecRate(*parent), 0.0f, 1.0f);
    } else if (way * brothersWay < 0) {
      start = std::max(start, Define::BranchLineRelayIndex);
    } else if (std::abs(way) <= std::abs(brothersWay)) {
      start = Define::BranchLineDestIndex;
      time = 0;
    } else if (start < Define::BranchLineDestIndex) {
      start = Define::BranchLineRelayIndex;
      time = std::max(time, static_cast<float>(brothersWay) / static_cast<float>(way));
    }
  };
  for (const auto* brothers : {&LeftBrotherNodeView(), &RightBrotherNodeView()})
    for (const auto& brother : *brothers)
      if (controller.IsNodeAcquired(brother->NodeMstId())) skip(brother);
  joints = *GetLineJointArray(controller);
  return param;
}

Routine Skill::ReleaseEffect(ICharacterBoard& controller) {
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

Routine Skill::LineReleaseEffect(ICharacterBoard& controller) {
  lineView->SetGetState(CreateLineGetStateParam(controller));
  for (const auto* brothers : {&LeftBrotherNodeView(), &RightBrotherNodeView()})
    for (const auto& brother : *brothers)
      if (controller.IsNodeAcquired(brother->NodeMstId())) brother->SetAcquired(controller);
  co_await NextFrame();

  Remove(lineParticleInstance);
  lineParticleInstance = InstantiateParticle(lineParticlePrefab);
  const double end = Time::Now() + longestEffect;
  do {
    lineParticleInstance->GetObject().GetTransform().SetAnchoredPosition(lineView->LineTopPosition());
    co_await EndOfFrame();
  } while (lineView->IsGetState() && Time::Now() < end);
  lineParticleInstance->Stop();
}

void RouteBlock::SetWait() {
  if (!routeBlockParticleInstance) routeBlockParticleInstance = InstantiateParticle(routeBlockParticlePrefab);
}

void RouteBlock::SetAcquired(const ICharacterBoard& controller) {
  Remove(routeBlockParticleInstance);
  DisableIconImage();
}

Routine RouteBlock::ReleaseEffect(ICharacterBoard& controller) {
  DisableIconImage();
  auto burst = InstantiateParticle(releaseParticlePrefab);
  if (routeBlockParticleInstance) Tween::Scale(routeBlockParticleInstance, 0, 1);
  controller.PlaySound(Define::SeRouteBlockRelease());
  co_await burst->WaitForEnd();
  Remove(burst);
  SetAcquired(controller);
}

void SealBlock::SetWait() {
  if (!sealBlockParticleInstance) sealBlockParticleInstance = InstantiateParticle(sealBlockParticlePrefab);
}

}  // namespace Varek::View::CharacterBoard
