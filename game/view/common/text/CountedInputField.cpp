/*
 * Keeps a counter such as 5 / 10 beside an input field, written anew on each enable and each value
 * change. The length is counted in UTF-16 units, so a character that needs two of them counts
 * twice.
 */
#include "game/view/common/text/CountedInputField.h"

#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "game/config/ViewDefine.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Common {

void CountedInputField::OnCreate() {
  InputField::OnCreate();
  onStartEdit.Add([this] {
    if (selectsAll) SelectAll();
  });
  onValueChanged.Add([this](const auto&) { ShowCount(); });
}

void CountedInputField::OnEnable() {
  InputField::OnEnable();
  ShowCount();
}

void CountedInputField::ShowCount() { characterCountText->SetText(CountText(GetText(), CharacterLimit(), caution)); }

std::string CountedInputField::CountText(const std::string& text, int limit, Caution caution) {
  constexpr const char *normal = "382F28", *red = "B42F00";
  const int length = Utf16Length(text);
  // With a limit of 10, Full turns red at exactly 10 units and Empty at 0.
  const bool isWarning = caution == Caution::Empty ? length == 0 : length == limit;
  return Format("{0} / {1}", ViewDefine::ColorText(ToStringExtand::ToStringWithComma(length), isWarning ? red : normal),
                ToStringExtand::ToStringWithComma(limit));
}

}  // namespace Varek::View::Common
