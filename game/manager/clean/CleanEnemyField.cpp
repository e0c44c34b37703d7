/*
 * Fills the places of a field with enemies and keeps the chain that grows as they are marked.
 * Place shuffles the places and has SetEnemy fill them one at a time. Mark appends to targetEnemy
 * and, when the colour matches the previous one, lets Connect draw the line and raise the count. A
 * place counts as occupied while its enemy is set. enemyCountCheck starts at the size of the wave
 * and falls by one with each mark.
 */
#include "game/manager/clean/CleanEnemyField.h"

#include "engine/core/Random.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/config/clean/CleanConfig.h"
#include "game/data/clean/CleanDataManager.h"
#include "game/manager/clean/CleanSounds.h"

namespace Varek::Manager::Clean {

PREFAB("Prefab/Varek/CleanEnemy", View::Clean::CleanEnemyView);

namespace {

using Sound = SoundPlayData (ICleanSoundConfig::*)() const;

constexpr int enemyOrder = 8;

// The chain's sounds rise with its length.
constexpr Sound chainSounds[] = {&ICleanSoundConfig::SeTarget01, &ICleanSoundConfig::SeTarget02,
                                 &ICleanSoundConfig::SeTarget03, &ICleanSoundConfig::SeTarget04,
                                 &ICleanSoundConfig::SeTarget05, &ICleanSoundConfig::SeTarget06,
                                 &ICleanSoundConfig::SeTarget07, &ICleanSoundConfig::SeTarget08};

Vector3 MarkerOf(const CleanEnemyField::Slot& slot) { return slot->enemy->Selected()->GetTransform().StagePosition(); }

}  // namespace

// --- The wave

Routine CleanEnemyField::Place(int normalCount, int rareCount, float delay) {
  // Shuffles a copy, since SetEnemy takes an enemy's number from the unshuffled order.
  std::vector<Slot> viewPosionRandom(enemySlot.begin(), enemySlot.end());
  std::ranges::shuffle(viewPosionRandom, Random::Generator());
  const int room = static_cast<int>(viewPosionRandom.size());
  // Normal enemies get places first and rare ones share what is left: with 6 places, 5 normal and
  // 3 rare become 5 and 1.
  const int normal = std::clamp(normalCount, 0, room), all = normal + std::clamp(rareCount, 0, room - normal);
  // Set before the first pause, so that marks made while enemies are still appearing count down
  // from the full number.
  enemyCountCheck = all;
  for (int i = 0; i < all; i++) {
    SetEnemy(viewPosionRandom[i], i >= normal);
    co_await Seconds(delay);
  }
}

void CleanEnemyField::SetEnemy(const Slot& slot, bool isRare) {
  const auto& rules = *CleanDataManager::Instance().CleanGeneral;
  auto& info = *slot->info;
  info.ResetPoint();
  info.typeSize = isRare ? Config::CleanConfig::rareEnemySizeRatio : 1;
  info.getStamina = isRare ? rules.rareEnemyApRecoveryValue : rules.normalEnemyApRecoveryValue;
  info.getExp = isRare ? rules.rareEnemyExpValue : rules.normalEnemyExpValue;
  info.specialPoint = rules.specialAttackAdditionValue;
  // The colour decides both how the figure looks and which marks link up in Mark.
  info.colorTypeNum = Random::Range(1, 3);
  slot->isStruck = false;

  const auto enemy = Instantiate(enemyTemplate ? enemyTemplate : enemySpine, &slot->GetObject());
  SceneObject& object = enemy->GetObject();
  // The position in enemySlot gives the name: the place at index 3 holds "Enemy3", whenever it is
  // filled.
  const auto place = std::ranges::find(enemySlot, slot) - enemySlot.begin();
  object.SetName("Enemy" + std::to_string(place));
  const float size = isRare ? enemySpineRareSize : enemySpineNormalSize;
  object.GetTransform().SetLocalStagePosition({});
  object.GetTransform().SetScale({size, size});
  object.SetActive(true);
  slot->enemy = enemy;

  // Stays off until Connect has two ends for it.
  enemy->Line()->SetEnabled(false);
  const auto figure = enemy->EnemySpineEnemy();
  figure->SetColorTypeForClean(static_cast<View::Common::SpineEnemy::AttributeType>(info.colorTypeNum), isRare);
  figure->GetObject().NeedComponent<View::Character::SpineMecanimEventsInClean>();
  Sorting::Put(figure->GetObject(), Layer::UpperFrontSprite, enemyOrder);
  enemy->EnemyAnimator()->SetInteger("idleType", Random::Range(1, 4));
  enemy->EnemySpineAnimator()->Play("Appear");
  if (isRare) PlaySe(&ICleanSoundConfig::SeRareMonster);
}

bool CleanEnemyField::IsEmpty() const { return Occupied().empty(); }

std::vector<CleanEnemyField::Slot> CleanEnemyField::Occupied() const {
  std::vector<Slot> occupied;
  std::ranges::copy_if(enemySlot, std::back_inserter(occupied), [](const Slot& slot) { return !!slot->enemy; });
  return occupied;
}

void CleanEnemyField::MakeUntouchable() {
  for (const Slot& slot : Occupied()) slot->enemy->TouchArea()->SetEnabled(false);
}

// Needs a place with an enemy. The enemy stays set here, so Occupied still lists the place, and
// isStruck tells it from the others.
void CleanEnemyField::Strike(const Slot& slot) {
  slot->isStruck = true;
  slot->enemy->Selected()->SetActive(false);
  slot->enemy->EnemySpineAnimator()->SetBool("Dead", true);
}

// --- The chain

void CleanEnemyField::Mark(const Slot& slot) {
  if (!slot || !slot->enemy) return;
  slot->enemy->Selected()->SetActive(true);
  // Without its touch area a marked enemy can't be touched into the chain a second time.
  slot->enemy->TouchArea()->SetEnabled(false);
  const Slot last = targetEnemy.empty() ? Slot() : targetEnemy.back();
  // Colours 1, 1, 2 give the counts 1, 2, 1. The third mark plays SeExpireCombo, as it ends a
  // chain of at least two; after a single enemy a new colour just plays the first chain sound
  // again.
  if (last && last->enemy && last->info->colorTypeNum == slot->info->colorTypeNum) {
    Connect(last, slot);
  } else {
    PlaySe(last && connectCount >= 2 ? &ICleanSoundConfig::SeExpireCombo : chainSounds[0]);
    connectCount = 1;
  }
  targetEnemy.push_back(slot);
  enemyCountCheck--;
}

void CleanEnemyField::Connect(const Slot& last, const Slot& next) {
  // The line belongs to the earlier enemy, so each one draws only the link to its successor.
  const auto line = last->enemy->Line();
  line->SetEnabled(true);
  line->SetPosition(0, MarkerOf(last));
  line->SetPosition(1, MarkerOf(next));
  connectCount++;
  // The count starts at 1 and the array at 0: a chain of 2 plays SeTarget02, and from 8 on it
  // stays at SeTarget08.
  PlaySe(chainSounds[std::min<size_t>(connectCount, std::size(chainSounds)) - 1]);
  // The first enemy gets its 1 only when a second joins, so a lone one shows no number.
  if (connectCount == 2) ShowConnectNumber(last, 1);
  ShowConnectNumber(next, connectCount);
  next->info->connectCount = connectCount;
}

// The places on the left are mirrored; digits must not be.
void CleanEnemyField::ShowConnectNumber(const Slot& slot, int number) {
  constexpr float size = 5;
  if (connectNumber->empty()) return;
  const auto object = slot->enemy->EnemyConnectNumber();
  // The number itself is the index, and larger ones stop at the last picture: with 10 pictures, 12
  // shows the one at index 9.
  const auto index = std::min<size_t>(number, connectNumber->size() - 1);
  object->NeedComponent<SpriteRenderer>()->SetSprite(SpriteSource::Find(connectNumber.Get()[index]));
  object->GetTransform().SetScale({slot->Facing() * size, size});
  object->SetActive(true);
}

}  // namespace Varek::Manager::Clean
