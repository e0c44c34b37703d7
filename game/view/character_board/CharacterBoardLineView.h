#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "game/config/character_board/CharacterBoardDefine.h"

namespace Varek::View::CharacterBoard {

class CharacterBoardNodeView;

// The line that leads to a node from the one above it. It is dark until its node has been opened; then it is drawn from
// above, and stays lit. Lines to the children of one node share their beginning, and where they part lie joints.
class CharacterBoardLineView : public Component {
 public:
  // By the pieces of a line that branches off: each has one where it begins, but the first has none.
  using Joints = std::array<CharacterBoardLineJoint, CharacterBoardDefine::BranchLineNum>;

  // Where the drawing begins: what lies before is part of a line that is lit already.
  struct GetStateParam {
    int startLineIndex{};
    float startAnimeNormalizeTime{};
    Joints lineJointArray{};
  };
  struct AcquiredStateParam {
    int visibleLineIndex{};
    Joints lineJointArray{};
  };

  // The end that grows, seen from the child.
  virtual Vector2 LineTopPosition() const = 0;
  virtual void Initialize() {}
  // Between the places that the two nodes have now.
  virtual void SetPosition(const CharacterBoardNodeView& childNodeView,
                           const CharacterBoardNodeView& parentNodeView) = 0;
  virtual void SetAnimatorTrigger(const char* name) = 0;
  virtual void SetAcquiredState(const AcquiredStateParam& param);
  virtual void SetGetState(const GetStateParam& param);
  virtual bool IsGetState() const = 0;  // it is being drawn
  int GetSiblingIndex() const { return GetObject().SiblingIndex(); }

 protected:
  static constexpr float AnimationSpeedBaseHeight = 160;  // the length that is drawn at the animation's own speed
  static constexpr const char* GetStateName = "Base Layer.Get";
  // The line or a piece of it is being drawn.
  static bool IsDrawn(const Animator& animator) {
    const auto state = animator.CurrentState();
    return state.IsName(GetStateName) && state.normalizedTime < 1;
  }

  // Shows the piece, or hides the image for `None`.
  void ShowJoint(const Ref<Image>& jointImage, CharacterBoardLineJoint joint) const;
  // Above all lines that aren't lit, and those that go further to the side, whose run would cover the joints.
  void ComeToFront();

  float reach{};  // how far it goes to the side

 private:
  // The L reaches up and to the right, the T to the left, to the right and down.
  AUTHORED(std::string, jointLSprite);
  AUTHORED(std::string, jointTSprite);
  AUTHORED(std::string, jointCrossSprite);
  bool isInFront = false;
};

// To a node in the column of the one above.
class CharacterBoardLineViewStraight : public CharacterBoardLineView {
 public:
  Vector2 LineTopPosition() const override;
  void SetPosition(const CharacterBoardNodeView& childNodeView, const CharacterBoardNodeView& parentNodeView) override;
  void SetAnimatorTrigger(const char* name) override { animator->SetTrigger(name); }
  void SetAcquiredState(const AcquiredStateParam& param) override;
  void SetGetState(const GetStateParam& param) override;
  bool IsGetState() const override { return IsDrawn(*animator); }

 private:
  WIRED_SELF(Animator, animator);
  WIRED(Image, foregroundImage);
  WIRED(Image, jointImage);
  Vector2 parentPosition, childPosition;
};

// To a node in another column: half a row down, across, and down to the node.
class CharacterBoardLineViewBranch : public CharacterBoardLineView {
 public:
  // One of the three pieces, turned so that it begins at its upper end.
  class LineView : public Component {
   public:
    struct SetInfo {
      Vector2 startPosition, destPosition, anchoredPosition;  // seen from the child
      float angle{}, lineSizeY{};
    };

    void Set(int index, const SetInfo& info, float speedRate);
    Ref<Animator> LineAnimator() const { return lineAnimator; }
    Vector2 StartPosition() const { return startPosition; }
    Vector2 ForegroundTopPosition() const;
    bool IsGetState() const { return IsDrawn(*lineAnimator); }

   private:
    WIRED_SELF(Animator, lineAnimator);
    WIRED(Image, backgroundImage);
    WIRED(Image, foregroundImage);
    Vector2 startPosition, destPosition;
  };

  Vector2 LineTopPosition() const override;
  void SetPosition(const CharacterBoardNodeView& childNodeView, const CharacterBoardNodeView& parentNodeView) override;
  void SetAnimatorTrigger(const char* name) override;
  void SetAcquiredState(const AcquiredStateParam& param) override;
  void SetGetState(const GetStateParam& param) override;
  bool IsGetState() const override;

 private:
  Routine Draw(GetStateParam param);
  void SetVisible(int index, int visibleLineIndex, CharacterBoardLineJoint joint);

  WIRED_LIST(LineView, lineViewArray, CharacterBoardDefine::BranchLineNum);
  WIRED_LIST(Image, jointImageArray, CharacterBoardDefine::BranchLineNum);
  int currentLineIndex{};  // the piece that is being drawn
  TaskHandle drawing;
};

}  // namespace Varek::View::CharacterBoard

namespace Varek {
using View::CharacterBoard::CharacterBoardLineView;
}
