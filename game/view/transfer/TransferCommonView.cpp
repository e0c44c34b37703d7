/*
 * Checks the id and password fields and shows their errors, with one Rule per field holding
 * limits, pattern, codes and texts. Check reads the field, FindError turns the text into a code,
 * and SetErrorView turns the code into words through Describe. Codes from the server enter at
 * SetErrorView directly, through the two public setters. The checks hand out the text even when
 * they fail, and CheckInputPasswordField depends on that.
 */
#include "game/view/transfer/TransferCommonView.h"

#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "game/global/language/TextKey.h"
#include "game/net/transfer/TransferApi.h"

namespace Varek::View::Transfer {

using enum Net::Http::Transfer::TransferErrorCode;

struct TransferInputRow::Rule {
  int minLength, maxLength;
  const char* pattern;
  int emptyCode, malformedCode, forbiddenCode;
  int emptyText, malformedText;
  const char* withoutText;
};

namespace {

// Beside the characters that are asked for, any others may stand.
constexpr TransferInputRow::Rule idRule{.minLength = TransferCommonView::idMinLenght,
                                        .maxLength = TransferCommonView::idMaxLenght,
                                        .pattern = "[a-zA-Z0-9]",
                                        .emptyCode = EmptyIdError,
                                        .malformedCode = NonAlphaNumericOrLenghtIdError,
                                        .forbiddenCode = ForbiddenPatternIdError,
                                        .emptyText = 20819,
                                        .malformedText = 20821,
                                        .withoutText = "Null error! ID"};
// Each lookahead searches from the start, and (?s) lets it pass line breaks. There must be an
// ASCII letter or digit, a letter of any script and a decimal digit: "abcd1234" passes, while
// "abcdefgh" lacks a digit and "12345678" lacks a letter.
constexpr TransferInputRow::Rule passwordRule{.minLength = TransferCommonView::passMinLenght,
                                              .maxLength = TransferCommonView::passMaxLenght,
                                              .pattern = R"((?s)^(?=.*[a-zA-Z0-9])(?=.*\p{L})(?=.*\p{Nd}))",
                                              .emptyCode = EmptyPasswordError,
                                              .malformedCode = NonAlphaNumericOrLenghtPasswordError,
                                              .forbiddenCode = ForbiddenPatternPasswordError,
                                              .emptyText = 20822,
                                              .malformedText = 20820,
                                              .withoutText = "Null error! Password"};

// Empty text is told apart first, as it has a code of its own. The length counts UTF-16 units, so
// a character outside the basic plane, such as most emoji, counts as two. "abc12" has 5, under the
// minimum of 8, and gives malformedCode.
int FindError(const TransferInputRow::Rule& rule, const std::string& text) {
  if (text.empty()) return rule.emptyCode;
  const int length = Utf16Length(text);
  const bool fits = length >= rule.minLength && length <= rule.maxLength && Regex(rule.pattern).IsMatch(text);
  return fits ? NoError : rule.malformedCode;
}

// Only the forbidden code uses the message passed in. Codes that don't belong to the rule, NoError
// among them, give no value, which SetErrorView takes as a sign to hide the label. The limits are
// filled into the malformed text here, so the words follow the constants.
std::optional<std::string> Describe(const TransferInputRow::Rule& rule, int code, const std::string& message) {
  if (code == rule.forbiddenCode) return message;
  if (code == rule.emptyCode) return LocalizationManager::LocalizeBoot(rule.emptyText).value_or("");
  if (code != rule.malformedCode) return {};
  return Format(LocalizationManager::LocalizeBoot(rule.malformedText).value_or(rule.withoutText), rule.minLength,
                rule.maxLength);
}

}  // namespace

// The text is handed out before it is checked. The view is set on success as well, which clears an
// error left from an earlier try.
bool TransferInputRow::Check(const Rule& rule, std::string& text) {
  text = inputField->GetText();
  const int code = FindError(rule, text);
  SetErrorView(rule, code);
  return code == NoError;
}

void TransferInputRow::SetErrorView(const Rule& rule, int code, const std::string& message) {
  const auto words = Describe(rule, code, message);
  errorText->SetText(words.value_or(""));
  errorText->GetObject().SetActive(words.has_value());
}

// Thai has marks above and below its letters.
void TransferCommonView::OnStart() {
  if (LocalizationManager::Language() != LanguageType::TH) return;
  auto& label = passwordRow->errorText->GetObject().GetTransform();
  label.SetAnchoredPosition({60, 45});
  label.SetSize({500, 35});
}

bool TransferCommonView::IsForbiddenPatternErrorCode(int errorCode) {
  return errorCode == ForbiddenPatternIdError || errorCode == ForbiddenPatternPasswordError;
}

void TransferCommonView::ResetErrorLabel() {
  idRow->HideError();
  passwordRow->HideError();
  serverInputField->HideError();
}

bool TransferCommonView::CheckIdField(std::string& account) { return idRow->Check(idRule, account); }
bool TransferCommonView::CheckSettingPasswordField(std::string& password) {
  return passwordRow->Check(passwordRule, password);
}

// The check has already shown the error for an empty field by the time it returns, so that error
// is hidden again here. A password such as "abc" keeps its error and fails.
bool TransferCommonView::CheckInputPasswordField(std::string& password) {
  if (CheckSettingPasswordField(password)) return true;
  if (password.empty()) passwordRow->HideError();
  return password.empty();
}

// The order matters, since && stops at the first failure: after a bad id, password isn't written
// and the later rows keep the errors they had.
bool TransferCommonView::CheckInputIdInputField(std::string& account, std::string& password) {
  return CheckIdField(account) && CheckInputPasswordField(password) && serverInputField->CheckInputServerType();
}

// Takes only the id's codes; a password code finds no words in idRule and hides the id's error
// instead.
void TransferCommonView::SetTransferIdErrorView(int code, const std::string& message) {
  idRow->SetErrorView(idRule, code, message);
}
void TransferCommonView::SetTransferPasswordErrorView(int code, const std::string& message) {
  passwordRow->SetErrorView(passwordRule, code, message);
}

}  // namespace Varek::View::Transfer
