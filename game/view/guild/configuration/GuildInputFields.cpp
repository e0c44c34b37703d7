/*
 * Holds names and comments to their limits by rewriting the field's text when it changes, and lets
 * a blank comment fall back to its placeholder.
 */
#include "game/view/guild/configuration/GuildInputFields.h"

#include "engine/core/Log.h"
#include "engine/data/Text.h"

namespace Varek::View::Guild {

// Without a limit, all of it.
static std::string Cut(const std::string& text, int limit) { return limit < 1 ? text : Substring(text, 0, limit); }

// With mostLines at 2, "a\nb\nc" becomes "a\nb c": counting starts at 1, and the second break
// makes it 3. One character replaces another, so a text already cut to its limit stays within it.
static std::string JoinLinesBeyond(int mostLines, std::string text) {
  int lines = 1;
  for (char& letter : text)
    if (letter == '\n' && ++lines > mostLines) letter = ' ';
  return text;
}

void GuildNameInputField::OnCreate() {
  NameInputField::OnCreate();
  onValueChanged.Add({this, &GuildNameInputField::GuildNameOnValueChange});
  onEndEdit.Add({this, &GuildNameInputField::GuildNameOnEndEdit});
}

// Trimming comes first, so that leading spaces do not use up the limit.
void GuildNameInputField::GuildNameOnValueChange(const std::string& txt) { SetText(Cut(Trim(txt), CharacterLimit())); }

void GuildNameInputField::GuildNameOnEndEdit(const std::string& txt) { Log::Debug("OnEndEdit GuildName : {0}", txt); }

void GuildCommentInputField::OnCreate() {
  onValueChanged.Add({this, &GuildCommentInputField::GuildCommentOnValueChange});
  onEndEdit.Add({this, &GuildCommentInputField::GuildCommentOnEndEdit});
}

void GuildCommentInputField::GuildCommentOnValueChange(const std::string& txt) {
  const std::string text = Cut(txt, CharacterLimit());
  SetText(mostLines > 0 ? JoinLinesBeyond(mostLines, text) : text);
}

// Blank is tested on a trimmed copy, but a text with words is returned with its outer spaces.
std::string GuildCommentInputField::Comment() const {
  return Trim(GetText()).empty() ? Placeholder()->GetText() : GetText();
}

void GuildCommentInputField::GuildCommentOnEndEdit(const std::string& txt) {
  Log::Debug("OnEndEdit GuildComment : {0}", txt);
}

}  // namespace Varek::View::Guild
