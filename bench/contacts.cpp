#include "engine/stage/Contacts.h"

#include <benchmark/benchmark.h>

#include "engine/core/Frame.h"

// A full formation with 100 shots on their way and 200 pieces of wall: the whole frame, of which nothing else is to be
// done than to move the shots and to find their contacts. It should take less than 0.1 ms.
namespace Engine {

struct Shot : Component, IContact {
  void OnContact(SceneObject&) override {}
};

Ref<SceneObject> Put(Vector2 place, Vector2 size) {
  const auto object = SceneObject::Create("thing");
  object->GetTransform().SetAnchoredPosition(place);
  object->AddComponent<ContactBox>()->SetArea({-size.x / 2, -size.y / 2, size.x, size.y});
  return object;
}

static void ContactsOfAWave(benchmark::State& state) {
  for (int i = 0; i < 55; i++) Put({0.4f * (i % 11 - 5), 2 - 0.5f * (i / 11)}, {0.3f, 0.3f})->AddComponent<Shot>();
  for (int i = 0; i < 200; i++) Put({-2.5f + 0.1f * (i % 50), -1.5f - 0.1f * (i / 50)}, {0.1f, 0.1f});
  std::vector<Ref<Drift>> shots;
  for (int i = 0; i < 100; i++) {
    const auto shot = Put({-2.8f + 0.056f * i, -2 + 0.06f * (i % 70)}, {0.06f, 0.2f});
    shot->AddComponent<Shot>();
    shots.push_back(shot->AddComponent<Drift>());
    shots.back()->SetVelocity({0, i % 3 ? 8.0f : -2.4f});
  }
  int frame = 0;
  for (auto _ : state) {
    Frame::Step(1.0 / 60);
    if (++frame % 30 == 0)  // back to where they came from
      for (const auto& shot : shots) shot->SetVelocity(-shot->Velocity());
  }
}
BENCHMARK(ContactsOfAWave)->Iterations(10'000)->Unit(benchmark::kMicrosecond);

}  // namespace Engine

BENCHMARK_MAIN();
