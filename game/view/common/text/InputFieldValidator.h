#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/control/InputField.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// Keeps characters out of a field that the servers can't store: all that need two units of UTF-16, most emoji among
// them.
class InputFieldValidator : public Component {
 protected:
  void OnStart() override {
    field->SetFilter([](int32_t character) { return character <= 0xFFFF; });
  }

 private:
  WIRED_SELF(InputField, field);
};

// A field whose words others read.
class PublicInputField : public InputField {
  WIRED_SELF(InputFieldValidator, validator);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::PublicInputField;
}
