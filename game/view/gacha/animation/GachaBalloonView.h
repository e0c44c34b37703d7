#pragma once
#include "engine/data/Record.h"
#include "game/view/common/text/HyphenationTextComponent.h"

namespace Varek::View::Gacha {

ENUM(BalloonPosition, UpRight, DownRight, UpLeft, DownLeft, RecycleDownLeft, RecycleDownRight, RecycleUpperLeft,
     RecycleUpperRight, RecycleUpperMiddle, None)

// A speech balloon of the navigators.
class GachaBalloonView : public Component {
 public:
  using BalloonPosition = Gacha::BalloonPosition;
  static constexpr float downPosition = -260;

  // An empty text leaves the one that it has.
  void SetUI(const std::string& text);
  void SetUI(const std::string& text, BalloonPosition balPos);
  void ClearText() { conversationText->SetText(""); }
  virtual void SetPosition(BalloonPosition balPos);
  void ChangeSize(Vector2 objSize) { TextTransform().SetSize(objSize); }

  Transform& GetRectTransform() const { return GetObject().GetTransform(); }
  void ResetRotation();
  // The text turns with the balloon, so that it stays readable.
  void Reverse(Transform& rectTransform);
  static void SetX(Transform& rectTransform, float newX);
  static void SetY(Transform& rectTransform, float newY);

 protected:
  Transform& TextTransform() const { return conversationText->GetObject().GetTransform(); }

  WIRED(HyphenationTextComponent, conversationText);
  AUTHORED(Vector2, upRightPosition, 40, 430);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaBalloonView;
}  // namespace Varek
