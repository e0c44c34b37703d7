#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/control/InputField.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// Keeps characters out of a field that the servers can't store: all that need two units of UTF-16, most emoji among
// them.
class InputFieldValidator : public Component {
 public:
  bool allowsSpaces = true;

 protected:
  void OnStart() override {
    field->SetFilter([this](int32_t character) { return character <= 0xFFFF && (allowsSpaces || character != ' '); });
  }

 private:
  WIRED_SELF(InputField, field);
};

// A field whose words others read.
class PublicInputField : public InputField {
 protected:
  WIRED_SELF(InputFieldValidator, validator);
};

// One for the name of a player or a guild, which has no spaces.
class NameInputField : public PublicInputField {
 protected:
  void OnCreate() override { validator->allowsSpaces = false; }
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::NameInputField;
using View::Common::PublicInputField;
}  // namespace Varek
