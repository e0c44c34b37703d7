#pragma once
#include "engine/core/Wired.h"
#include "engine/data/Json.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

// The same texts in every language of the game side by side: what docs/languages.png shows.
namespace Sample {

class LanguageCard : public Engine::Component {
 public:
  // The texts are the rows of the packaged table.
  void Show(const std::string& name, const std::string& column, const Engine::Json& texts);

 private:
  WIRED(Engine::Text, nameText);
  WIRED(Engine::Text, messageText);
  WIRED(Engine::Text, noteText);
  WIRED(Engine::Button, okButton);
};

class LanguagesScreen : public Engine::Component {
 protected:
  void OnStart() override;

 private:
  WIRED_LIST(LanguageCard, cards, 8);
};

}  // namespace Sample
