#pragma once
#include "engine/motion/Particles.h"
#include "engine/ui/Text.h"
#include "game/event_handler/character_board/ICharacterBoard.h"
#include "game/event_handler/character_board/ICharacterBoardEventHandler.h"
#include "game/view/character_board/CharacterBoardLineView.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::CharacterBoard {

using Model::CharacterBoard::CharacterBoardNodeModel;

// Fountains that play as one, as a template on a node.
class CharacterBoardParticles : public Component {
 public:
  bool IsPlaying() const;
  void Stop();  // gives no more; what flies finishes
  // Ends with the last particle, and at the latest after some seconds.
  Routine WaitForEnd() const;

 protected:
  void OnDisable() override;

 private:
  WIRED_LIST(Particles, fountains, 1);
  bool isStopped = false;
};

// A node on a board: an icon to tap, in a cell of the grid. The board's main view makes it, places it, and tells it its
// state after every change; it keeps none itself.
class CharacterBoardNodeView : public BaseButton<ICharacterBoardEventHandler> {
 public:
  using NodeViews = std::vector<Ref<CharacterBoardNodeView>>;  // nearest first

  virtual int LineSiblingIndex() const { return CharacterBoardDefine::InvalidLineSiblingIndex; }
  virtual void Initialize(const CharacterBoardNodeModel& nodeModel, const SpritePtr& iconImageSprite,
                          CharacterBoardLockState lockState, const Ref<CharacterBoardNodeView>& parentNodeView,
                          const Ref<CharacterBoardLineView>& lineView, bool isLineEnableNode);
  virtual void SetPosition(Vector2 position);  // from the middle of the content
  virtual void SetWait() {}
  virtual void SetGetReady() {}
  virtual void SetAcquired(const ICharacterBoard& controller) {}
  virtual void SetLockState(CharacterBoardLockState lockState) {}
  // Shows how it is opened, to the end.
  virtual Routine ReleaseEffect(ICharacterBoard& controller);
  virtual bool IsEffectAnimation() const { return false; }
  virtual void SetStartEffectVisible(bool set) {}  // while a node is being opened, names make way

  int NodeMstId() const { return nodeMstId; }
  int NodePositionX() const { return nodePositionX; }
  int NodePositionY() const { return nodePositionY; }
  // Lines lead to it and on from it, not past it.
  bool IsLineEnableNode() const { return isLineEnableNode; }
  Transform& RectTransform() const { return GetObject().GetTransform(); }

  Ref<CharacterBoardNodeView> ParentNodeView() const { return parentNodeView; }
  // Where its line begins: the nearest ancestor that lines lead to.
  Ref<CharacterBoardNodeView> LineParentNodeView() const { return GetLineParentNode(parentNodeView); }
  static Ref<CharacterBoardNodeView> GetLineParentNode(Ref<CharacterBoardNodeView> parentNodeView);
  // Those whose lines begin at the same node.
  const NodeViews& LeftBrotherNodeView() const { return leftBrotherNodeView; }
  const NodeViews& RightBrotherNodeView() const { return rightBrotherNodeView; }
  void SetBrotherNode(NodeViews left, NodeViews right);
  // The part of the way down from the parent after which lines turn: half a row.
  float GetParentToRelayVecRate(const CharacterBoardNodeView& parentNodeView) const;

  void SetIconImageSprite(const SpritePtr& sprite);  // none hides it
  void DisableIconImage() { iconImage->SetEnabled(false); }

 protected:
  void Execute(ICharacterBoardEventHandler& controller) override { controller.OnClickNodeButton(Ref(this)); }
  Ref<CharacterBoardParticles> InstantiateParticle(const Ref<CharacterBoardParticles>& original,
                                                   const Ref<SceneObject>& parent = {}) const;

 private:
  WIRED(Image, iconImage);
  Ref<CharacterBoardNodeView> parentNodeView;
  NodeViews leftBrotherNodeView, rightBrotherNodeView;
  int nodeMstId{}, nodePositionX{}, nodePositionY{};
  bool isLineEnableNode = false;
};

// It grants an ability. A mission may lock it, and it may let the player choose among several.
class CharacterBoardNodeViewSkill : public CharacterBoardNodeView {
 public:
  enum class EState { Wait, GetReady, Get, Acquired };

  int LineSiblingIndex() const override;
  void Initialize(const CharacterBoardNodeModel& nodeModel, const SpritePtr& iconImageSprite,
                  CharacterBoardLockState lockState, const Ref<CharacterBoardNodeView>& parentNodeView,
                  const Ref<CharacterBoardLineView>& lineView, bool isLineEnableNode) override;
  void SetPosition(Vector2 position) override;
  void SetWait() override { SetState(EState::Wait); }
  void SetGetReady() override { SetState(EState::GetReady); }
  void SetAcquired(const ICharacterBoard& controller) override;
  void SetLockState(CharacterBoardLockState lockState) override;
  Routine ReleaseEffect(ICharacterBoard& controller) override;
  bool IsEffectAnimation() const override;
  void SetStartEffectVisible(bool set) override { SetStatusVisible(!set); }

  bool IsState(EState state) const;
  bool IsLockState(CharacterBoardLockState lockState) const;

  // By which of its brothers are lit. None at a node that no line leads to.
  std::optional<CharacterBoardLineView::Joints> GetLineJointArray(const ICharacterBoard& controller) const;
  CharacterBoardLineView::GetStateParam CreateLineGetStateParam(const ICharacterBoard& controller) const;

 private:
  static constexpr int animatorBaseLayerIndex = 0, animatorLockLayerIndex = 1;

  void SetState(EState state);
  void SetStatusVisible(bool set);
  void ShowGetReadyParticle(bool isOn);
  Routine LineReleaseEffect(ICharacterBoard& controller);

  WIRED_SELF(Animator, animator);
  WIRED(Image, lockRectTransform);
  WIRED(Text, statusText);
  WIRED_TEMPLATE(CharacterBoardParticles, getReadyParticlePrefab);
  WIRED_TEMPLATE(CharacterBoardParticles, lineParticlePrefab);
  WIRED_TEMPLATE(CharacterBoardParticles, skillReleaseParticlePrefab);
  WIRED_TEMPLATE(CharacterBoardParticles, lockReleaseParticlePrefab);
  Ref<CharacterBoardParticles> getReadyParticleInstance, lineParticleInstance, lockReleaseParticleInstance;
  Ref<CharacterBoardLineView> lineView;
  std::map<int, std::string> abilityNameDictionary;
  bool isSelectNode = false;
  int statusAbilityMstId{};  // whose name is shown; 0: none
};

// A gate that opens with materials.
class CharacterBoardNodeViewRouteBlock : public CharacterBoardNodeView {
 public:
  void SetWait() override;
  void SetAcquired(const ICharacterBoard& controller) override;
  Routine ReleaseEffect(ICharacterBoard& controller) override;

 private:
  WIRED_TEMPLATE(CharacterBoardParticles, routeBlockParticlePrefab);
  WIRED_TEMPLATE(CharacterBoardParticles, releaseParticlePrefab);
  Ref<CharacterBoardParticles> routeBlockParticleInstance;
};

// It can't be opened yet.
class CharacterBoardNodeViewSealBlock : public CharacterBoardNodeView {
 public:
  void SetWait() override;

 private:
  WIRED_TEMPLATE(CharacterBoardParticles, sealBlockParticlePrefab);
  Ref<CharacterBoardParticles> sealBlockParticleInstance;
};

}  // namespace Varek::View::CharacterBoard
