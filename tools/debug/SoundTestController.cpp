/*
 * Plays attack sounds and character voices on demand in a developer scene. For an attack, three
 * dropdowns each give a piece of the cue name, which is shown and then played if the sound manager
 * knows it. For a voice, each button calls one entry of a table with the three ids typed into the
 * input fields. The fields and dropdowns are read at the moment of the press, so changes count at
 * once.
 */
#include "tools/debug/SoundTestController.h"

#include <charconv>

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/scene/DeveloperScenes.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/voice/CharacterVoiceManager.h"

namespace Varek::Controller::SoundTest {

DEVELOPER_SCENE("SoundTest", SoundTestController);

namespace {

struct DropdownOptionElement {
  const char *idString, *dropdownString;
};

// A dropdown's value is used as an index into its table, so a row keeps label and id together. The
// ids have gaps: index 0 is "05", but index 1 is "07".
constexpr DropdownOptionElement WeaponTypeList[] = {
    {"05", "05_魔具"},     {"07", "07_剣"},   {"08", "08_刀"},       {"09", "09_短剣"},       {"10", "10_大剣"},
    {"11", "11_ハンマー"}, {"12", "12_棍棒"}, {"13", "13_斧"},       {"14", "14_ハンドガン"}, {"15", "15_ライフル"},
    {"16", "16_ボーガン"}, {"17", "17_弓"},   {"18", "18_槍"},       {"19", "19_薙刀"},       {"20", "20_鎌"},
    {"21", "21_槍２"},     {"23", "23_双剣"}, {"24", "24_グローブ"}, {"25", "25_投擲"}};
constexpr DropdownOptionElement SeLevelList[] = {{"_01", "01_弱"}, {"_02", "02_中"}, {"_03", "03_強"}};
constexpr DropdownOptionElement PositionList[] = {{"", "01_C"}, {"_L", "02_L"}, {"_R", "03_R"}};

// Keeps the order of the table, on which the lookups by index depend.
void Fill(Dropdown& dropdown, std::span<const DropdownOptionElement> elements) {
  std::vector<std::string> labels;
  for (const auto& element : elements) labels.emplace_back(element.dropdownString);
  dropdown.SetOptions(std::move(labels));
}

// The whole text has to be a number that fits an int. "12" gives 12, while an empty field, "12a",
// " 12" or an overflow gives 0.
int NumberIn(const InputField& field) {
  const std::string& text = field.GetText();
  int number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  return error == std::errc() && end == text.data() + text.size() ? number : 0;
}

// Brings the skill voice into the three-id form that the table of voice tests needs, and picks the
// remaining choices at random on each press.
void PlaySkill(int characterUniqueId, int characterMstId, int characterVoiceId) {
  using View::Character::Side;
  CharacterVoiceManager::PlaySkillRandom(characterUniqueId, characterMstId, characterVoiceId, Random::Range(1, 5), 1,
                                         Random::Range(0, 2), true, Random::Range(0, 2) ? Side::Left : Side::Center);
}

}  // namespace

std::string SeAttackPartsView::GetSelectedWeaponTypeId() const {
  return WeaponTypeList[WeaponTypeDropdown->Value()].idString;
}
std::string SeAttackPartsView::GetSelectedSeLevelId() const { return SeLevelList[SeLevelDropdown->Value()].idString; }
std::string SeAttackPartsView::GetSelectedPositionId() const {
  return PositionList[PositionDropdown->Value()].idString;
}

void SeAttackPartsView::OnStart() {
  Fill(*WeaponTypeDropdown, WeaponTypeList);
  Fill(*SeLevelDropdown, SeLevelList);
  Fill(*PositionDropdown, PositionList);
}

// The order decides the buttons: the first entry labels and serves the first button, and so on.
const SoundTestController::VoiceTest SoundTestController::voiceTests[] = {
    {"PlayKillRandom", CharacterVoiceManager::PlayKillRandom},
    {"PlaySpecialRandom", CharacterVoiceManager::PlaySpecialRandom},
    {"PlaySpecialMax", CharacterVoiceManager::PlaySpecialMax},
    {"PlayWinRandom", CharacterVoiceManager::PlayWinRandom},
    {"PlayWinRandomClean", CharacterVoiceManager::PlayWinRandomClean},
    {"PlayArt", CharacterVoiceManager::PlayArt},
    {"PlaySkillRandom", PlaySkill},
    {"PlayRevive", CharacterVoiceManager::PlayRevive},
    {"PlayAlmostDead", CharacterVoiceManager::PlayAlmostDead},
    {"PlayLoseRandom", CharacterVoiceManager::PlayLoseRandom},
    {"PlayDead", CharacterVoiceManager::PlayDead},
};

void SoundTestController::OnStart() {
  // Silences music and sounds still running from before, so that a test is heard alone.
  Manager::Bgm::BgmManager::StopBgmAll();
  SoundManager::Instance()->StopAll();
  playSeButton->onClick.Add({this, &SoundTestController::OnPushedPlaySeButton});
  cueListButton->onClick.Add({this, &SoundTestController::OnPushedCueListButton});
  backToTopButton->onClick.Add({this, &SoundTestController::OnPushedBackToTopButton});
  // The shorter of the two lists sets the limit: an entry beyond the buttons is not reachable, and
  // a button beyond the entries gets neither label nor action.
  for (size_t i = 0; i < std::min(std::size(voiceTests), voiceButtons.size()); i++) {
    voiceButtons[i]->SetLabel(voiceTests[i].name);
    voiceButtons[i]->onClick.Add([this, play = voiceTests[i].play] {
      const Speaker speaker = GetSpeaker();
      // Comes before the call, so that the cool time of an earlier voice doesn't hold back this
      // one.
      CharacterVoiceManager::DebugResetVoiceCoolTime();
      play(speaker.characterUniqueId, speaker.characterMstId, speaker.characterVoiceId);
    });
  }
}

SoundTestController::Speaker SoundTestController::GetSpeaker() const {
  return {NumberIn(*characterUniqueId), NumberIn(*characterMstId), NumberIn(*characterVoiceId)};
}

// A sound that doesn't exist still shows its name.
void SoundTestController::OnPushedPlaySeButton() {
  // Choosing "07_剣", "01_弱" and "02_L" gives "se_attack@07_01_L".
  const std::string cueName =
      fmt::format("{}@{}{}{}", cueSheetNameSeAttack, seAttackParts->GetSelectedWeaponTypeId(),
                  seAttackParts->GetSelectedSeLevelId(), seAttackParts->GetSelectedPositionId());
  seAttackNameText->SetText(cueName);
  const auto sounds = SoundManager::Instance();
  // The sheet is loaded only when the cue isn't found. The second check then keeps a name that the
  // sheet lacks from being played.
  if (!sounds->IsExist(cueSheetNameSeAttack, cueName)) sounds->LoadCueSheet(cueSheetNameSeAttack);
  if (sounds->IsExist(cueSheetNameSeAttack, cueName)) sounds->Play(cueSheetNameSeAttack, cueName);
}

void SoundTestController::OnPushedCueListButton() {
  const Speaker speaker = GetSpeaker();
  const auto names = CharacterVoiceManager::GetCueNameListString(speaker.characterUniqueId, speaker.characterVoiceId);
  // Without a list the text of the previous request stays on the screen.
  if (!names) return;
  Log::Debug("{}", *names);
  cueInfoListText->SetText(*names);
}

}  // namespace Varek::Controller::SoundTest
