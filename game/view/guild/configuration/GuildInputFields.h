#pragma once
#include "game/Varek.h"
#include "game/view/common/text/InputFieldValidator.h"

// Where players write what a guild is called and what it says. Their limits hold while they write.
namespace Varek::View::Guild {

//   guildNameInputField->SetCharacterLimit(GuildModel::GuildConfigModel().maxGuildNameLength);
class GuildNameInputField : public NameInputField {
 public:
  void GuildNameOnValueChange(const std::string& txt);
  void GuildNameOnEndEdit(const std::string& txt);

 protected:
  void OnCreate() override;
};

// With `mostLines`, further line breaks become spaces: where the comment is read there is no room for more.
class GuildCommentInputField : public PublicInputField {
 public:
  void GuildCommentOnValueChange(const std::string& txt);
  void GuildCommentOnEndEdit(const std::string& txt);
  // Without words, those of the placeholder: a guild always says something.
  std::string Comment() const;

 protected:
  void OnCreate() override;

 private:
  AUTHORED(int, mostLines, 0);
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildCommentInputField;
using View::Guild::GuildNameInputField;
}  // namespace Varek
