/*
 * Feeds arbitrary bytes to the readers of four battle pushes. Input that is refused is a normal
 * result; input that is accepted must come out the same after being written and read again,
 * otherwise the process aborts and the fuzzer records the input.
 */
#include <cstdlib>

#include "engine/data/FlatStream.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"
#include "game/net/quest_battle/QuestBattlePushes.h"

// The inflated stream of a battle's push.
template <class Push>
static void Read(std::string_view stream, bool isEverythingOn) {
  using namespace Engine;
  // Gives one reply for any switch name. The same function goes to each read and write, so that
  // both sides agree on it.
  const auto switches = [&](std::string_view) { return isEverythingOn; };
  std::string error;
  const auto push = FlatReader::Read<Push>(stream, switches, error);
  if (!push) return;
  // What was understood survives being written and read.
  const auto written = FlatWriter::Write(*push, switches);
  const auto again = FlatReader::Read<Push>(written, switches, error);
  // Compares the two written streams and not the input, so input that the writer would put
  // differently still passes.
  if (!again || FlatWriter::Write(*again, switches) != written) abort();
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  using namespace Varek::Net::Socket;
  const std::string_view stream(reinterpret_cast<const char*>(data), size);
  Read<QuestBattle::Response::QuestBattleUserActRes>(stream, false);
  Read<GvgBattle::Response::GvgBattleUserActRes>(stream, false);
  for (const bool isEverythingOn : {false, true}) {
    Read<QuestBattle::Response::QuestBattleSystemScheduleInfoRes>(stream, isEverythingOn);
    Read<GvgBattle::Response::GvgBattleSystemScheduleInfoRes>(stream, isEverythingOn);
  }
  return 0;
}
