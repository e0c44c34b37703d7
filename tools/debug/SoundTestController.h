/*
 * Declares a scene for listening to attack sounds and character voices, together with the part
 * that holds its three dropdowns. The controller asks that part for the pieces of a cue name and
 * puts them together itself. Voices go through a table of functions that all take the same three
 * ids, so one click handler serves every button.
 */
#pragma once
#include "engine/ui/control/Dropdown.h"
#include "engine/ui/control/InputField.h"
#include "game/controller/common/BaseController.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::Controller::SoundTest {

// Three choices that make up the name of an attack's sound.
class SeAttackPartsView : public Component {
 public:
  // This and the next two return the piece for the cue name, not the label shown in the dropdown.
  std::string GetSelectedWeaponTypeId() const;
  std::string GetSelectedSeLevelId() const;
  std::string GetSelectedPositionId() const;

 protected:
  void OnStart() override;

 private:
  WIRED(Dropdown, WeaponTypeDropdown);
  WIRED(Dropdown, SeLevelDropdown);
  WIRED(Dropdown, PositionDropdown);
};

// The scene "SoundTest": every attack's sound, and what a character says on each occasion.
class SoundTestController : public BaseController {
 public:
  static constexpr const char* cueSheetNameSeAttack = "se_attack";

  bool IsViewHeader() const override { return false; }
  void OnPushedBackToTopButton() { OnTransitionSceneStart("Login", LoadMode::Replace); }
  void OnPushedPlaySeButton();
  void OnPushedCueListButton();

 protected:
  void OnStart() override;

 private:
  struct Speaker {
    int characterUniqueId{}, characterMstId{}, characterVoiceId{};
  };
  struct VoiceTest {
    const char* name;
    // A plain function pointer: a function with other parameters needs a wrapper with these three.
    void (*play)(int characterUniqueId, int characterMstId, int characterVoiceId);
  };
  // The length comes from the definition, so only code after that can take its size.
  static const VoiceTest voiceTests[];
  Speaker GetSpeaker() const;

  WIRED(SeAttackPartsView, seAttackParts);
  WIRED(Button, playSeButton);
  WIRED(Text, seAttackNameText);
  WIRED(InputField, characterUniqueId);
  WIRED(InputField, characterMstId);
  WIRED(InputField, characterVoiceId);
  WIRED(Button, cueListButton);
  WIRED(Text, cueInfoListText);
  WIRED_LIST(View::Common::ScreenButton, voiceButtons, 11);  // one for each test
  WIRED(Button, backToTopButton);
};

}  // namespace Varek::Controller::SoundTest
