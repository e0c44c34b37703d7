#pragma once
#include "engine/core/Wired.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

// A home screen as the game has them, made of nothing but the engine: what ./run shows, and what the pictures under
// docs/ are taken of.
namespace Sample {

class GaugeView : public Engine::Component {
 public:
  void Show(int value, int most);

 private:
  WIRED(Engine::Image, barImage);
  WIRED(Engine::Text, valueText);
};

class PlayerView : public Engine::Component {
 public:
  void Show(const std::string& name, int rank, int stamina);

 private:
  WIRED(Engine::Image, portraitImage);
  WIRED(Engine::Text, nameText);
  WIRED(Engine::Text, rankText);
  WIRED(GaugeView, staminaGauge);
};

class QuestRow : public Engine::Component {
 public:
  WIRED(Engine::Button, startButton);
  void Show(const std::string& name, const std::string& reward, int done, int steps);

 private:
  WIRED(Engine::Image, iconImage);
  WIRED(Engine::Text, nameText);
  WIRED(Engine::Text, rewardText);
  WIRED(GaugeView, progressGauge);
};

class SampleScreen : public Engine::Component {
 protected:
  void OnStart() override;

 private:
  void Battle();

  WIRED(Engine::Particles, embers);
  WIRED(PlayerView, player);
  WIRED(Engine::Text, coinText);
  WIRED(Engine::Text, gemText);
  WIRED(Engine::Button, battleButton);
  WIRED_LIST(QuestRow, quests, 3);
  WIRED_LIST(Engine::Button, menuButtons, 5);
  int stamina = 84;
};

}  // namespace Sample
