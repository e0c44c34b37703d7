#include "engine/data/RecordJson.h"
#include "engine/net/SocketIoPacket.h"
#include "framework/chat/ChatRecords.h"
#include "framework/reflector/ReflectorConnection.h"

// What the relay sends: a packet, in it an event with a text, which is JSON that holds a payload as JSON text again.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  using namespace Korvo;
  const auto packet = SocketIoPacket::Read({reinterpret_cast<const char*>(data), size});
  const Json event = packet ? JsonUtility::ResponseToJson(packet->data) : Json();
  std::string from, error;
  const Json payload = JsonUtility::ResponseToJson(event[1].Text(), from);
  Message message;
  FromJson(payload, message, error);
  // What was understood survives being written and read.
  if (JsonUtility::ResponseToJson(payload.Write()) != payload) abort();
  return 0;
}
