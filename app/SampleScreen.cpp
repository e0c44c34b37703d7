/*
 * Fills a home screen with fixed sample values and lets the battle button spend stamina and open a
 * victory popup. The player's view and the quest rows hand their numbers on to a gauge.
 */
#include "app/SampleScreen.h"

#include <fmt/format.h>

#include "app/VictoryPopup.h"
#include "engine/core/SceneManager.h"
#include "engine/motion/Tween.h"

using namespace Engine;

namespace Sample {

SCENE("Sample", SampleScreen);

void GaugeView::Show(int value, int most) {
  // The casts keep the fraction: 84 of 120 fills 0.7, where whole numbers would give 0. `most`
  // must not be zero.
  barImage->SetFillAmount(static_cast<float>(value) / static_cast<float>(most));
  valueText->SetText(fmt::format("{} / {}", value, most));
}

void PlayerView::Show(const std::string& name, int rank, int stamina) {
  nameText->SetText(name);
  rankText->SetText(fmt::format("Rank {}", rank));
  staminaGauge->Show(stamina, 120);
}

void QuestRow::Show(const std::string& name, const std::string& reward, int done, int steps) {
  nameText->SetText(name);
  rewardText->SetText(reward);
  progressGauge->Show(done, steps);
  startButton->SetInteractable(done < steps);
}

void SampleScreen::OnStart() {
  player->Show("Elenor", 47, stamina);
  coinText->SetText("128,450");
  gemText->SetText("1,320");
  quests[0]->Show("The Lantern Road", "3,000 gold", 4, 5);
  quests[1]->Show("Wolves at the Ford", "A moonstone", 1, 3);
  quests[2]->Show("A Letter for the Abbot", "2 silver keys", 2, 2);
  battleButton->onClick.Add({this, &SampleScreen::Battle});
}

void SampleScreen::Battle() {
  const int before = stamina;
  // The new value is stored at once and only the display counts down, so a tap during the tween
  // still subtracts from the true stamina.
  stamina = std::max(0, stamina - 12);
  Tween::Value(before, stamina, 0.4f, [this](int value) { player->Show("Elenor", 47, value); }).SetTarget(player);
  Prefabs::Instantiate<VictoryPopup>("Prefab/Sample/VictoryPopup")->Show(3000);
}

}  // namespace Sample
