#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/control/InputField.h"
#include "game/view/transfer/TransferServerRow.h"

namespace Varek::View::Transfer {

// A field of the form, with its name above it and its error below.
class TransferInputRow : public Component {
 public:
  // The codes and texts of one field.
  struct Rule;

  // Shows what is wrong with the text. The field's own errors don't need a message.
  bool Check(const Rule& rule, std::string& text);
  void SetErrorView(const Rule& rule, int code, const std::string& message = {});
  void HideError() { errorText->GetObject().SetActive(false); }

  WIRED(Text, captionText);
  WIRED(InputField, inputField);
  WIRED(Text, errorText);
};

// The form for a transfer id and its password: where they are set, and where they are entered. Its rows stand in a
// column, which closes up over those that are hidden.
class TransferCommonView : public Component {
 public:
  static constexpr int idMinLenght = 8, idMaxLenght = 20, passMinLenght = 8, passMaxLenght = 20;
  static bool IsForbiddenPatternErrorCode(int errorCode);

  void SetIdText(const std::string& idText) { idTextField->SetText(idText); }
  void ResetErrorLabel();

  // Each hands out what its field holds, whether that passes or not.
  bool CheckIdField(std::string& account);
  bool CheckSettingPasswordField(std::string& password);
  bool CheckInputPasswordField(std::string& password);  // an empty one passes
  // Id, password and server, up to the first that fails.
  bool CheckInputIdInputField(std::string& account, std::string& password);

  void SetTransferIdErrorView(int code, const std::string& message);
  void SetTransferPasswordErrorView(int code, const std::string& message);

  WIRED(Text, heading);
  WIRED(TransferInputRow, idRow);
  WIRED(Text, idTextField);
  WIRED(TransferInputRow, passwordRow);
  WIRED(TransferServerRow, serverInputField);
  WIRED(Text, detail);

 protected:
  void OnStart() override;
};

}  // namespace Varek::View::Transfer
