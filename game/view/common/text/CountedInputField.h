#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"
#include "game/view/common/text/InputFieldValidator.h"

namespace Varek::View::Common {

// A field that says how much of it is used.
class CountedInputField : public PublicInputField {
 public:
  enum class Caution { Full, Empty };  // when the number is red

  static std::string CountText(const std::string& text, int limit, Caution caution);

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  void ShowCount();

  WIRED(Text, characterCountText);
  AUTHORED(Caution, caution, Caution::Full);
  AUTHORED(bool, selectsAll, false);  // when the player comes to it
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::CountedInputField;
}
