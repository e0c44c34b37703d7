/*
 * Picks and shows what the character says during a run. Say rolls the chance for the occasion,
 * narrows the list to lines that fit the type and the time and have not been played, and draws one
 * at random. Show puts it in a balloon and holds isComment until the balloon's time is over, which
 * makes Say refuse further lines meanwhile.
 */
#include "game/manager/clean/CleanTalk.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Random.h"
#include "game/config/clean/CleanConfig.h"
#include "game/manager/voice/CharacterVoiceManager.h"
#include "game/model/character/CharacterModel.h"
#include "game/view/common/Copies.h"

namespace Varek::Manager::Clean {

using Config::CleanConfig;
using Data::Mst::CleaningStoryType;

static int ChanceOf(CleaningStoryType type) {
  switch (type) {
    case CleaningStoryType::Start: return CleanConfig::startPercentage;
    case CleaningStoryType::WaveEnd: return CleanConfig::waveEndPercentage;
    case CleaningStoryType::SkillEnd: return CleanConfig::skillEndPercentage;
  }
  // A type without a case of its own passes the roll each time.
  return 100;
}

void CleanTalk::Say(CleaningStoryType type, const Model::Character::CharacterModel& character, float elapsed) {
  // With a chance of 30, the rolls 0 to 29 go on and 30 or more stay silent.
  if (isComment || Random::Range(0, 100) >= ChanceOf(type)) return;
  std::vector<Line> lines = cleaningStoryMstModelList;
  std::erase_if(lines, [&](const Line& line) {
    const bool isEarly = static_cast<float>(line->storyStartTime) > elapsed;
    // An end time of 0 means no end. Both bounds are inclusive: a line from 10 to 20 still fits at
    // exactly 20 seconds.
    const bool isLate = line->storyEndTime != 0 && static_cast<float>(line->storyEndTime) < elapsed;
    return line.StoryType() != type || isEarly || isLate ||
           std::ranges::count(playedCleaningStoryMstId, line->cleaningStoryMstId) > 0;
  });
  if (lines.empty()) return;
  const Line line = lines[Random::Range(0, static_cast<int>(lines.size()))];
  playedCleaningStoryMstId.push_back(line->cleaningStoryMstId);
  Show(line);
  SoundManager::Instance()->StopVoiceAll();
  CharacterVoiceManager::PlayCleaningStoryMstModel(line, character.CharacterVoiceId());
}

void CleanTalk::Show(const Line& line) {
  const auto balloon = AddCopy(commentPopup);
  // Without a portrait under this key the balloon keeps the icon of its template.
  if (const auto portrait = characterData.find(PortraitKey(line)); portrait != characterData.end() && portrait->second)
    balloon->CharacterIcon()->SetOverrideSprite(portrait->second);
  balloon->SetText(line->storyText);
  isComment = true;
  // The view time is in milliseconds, so 2500 closes after 2.5 seconds. The balloon may be gone by
  // then, but isComment must be cleared all the same or no line would follow.
  Invoke("TalkEnd", line->storyViewTime / 1000.0, [this, balloon] {
    if (balloon) balloon->Close();
    isComment = false;
  });
}

}  // namespace Varek::Manager::Clean
