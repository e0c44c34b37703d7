/*
 * Packs requests and unpacks answers through type tables instead of templates. An envelope builds
 * its own record type at run time, the common answer fields with an optional payload added, and
 * then creates the memory which that type describes. Callbacks are kept as an untyped pointer
 * beside a function that knows the real type.
 */
#include "framework/http/brisc/BriscPayload.h"

#include "engine/data/MessagePack.h"

namespace Korvo {

Packed RequestPayload::Pack() const { return {record ? PackValue(record, *type, PackedBy::Client) : ""}; }

AnswerEnvelope::AnswerEnvelope(const ValueType& payloadType) : type(RecordTypeOf<BriscResContainer<>>()) {
  // An optional has its flag behind the value; no record needs more alignment than a pointer.
  const auto size = static_cast<uint32_t>(AlignUp(payloadType.size + 1, alignof(void*)));
  // A payload of 12 bytes takes 13 with its flag, and so 16 where pointers are aligned to 8.
  optionalPayload = {.kind = Kind::Optional, .size = size, .element = &payloadType};
  constexpr std::string_view name = "payload";
  fields.push_back({.name = name.data(), .type = &optionalPayload, .offset = type.size, .nameLength = name.size()});
  fields.insert(fields.end(), type.begin(), type.end());
  // The type borrows the vector's storage, so the vector must not grow after this.
  type.fields = fields.data();
  type.fieldCount++;
  type.size += size;
  memory = type.Create();
  optionalPayload.Resize(fields.front().In(memory.get()), 1);
}

bool AnswerEnvelope::Unpack(std::string_view packed, std::string& error) {
  // Empties the payload first, so that one from an earlier call can't pass for part of this
  // answer.
  optionalPayload.Resize(fields.front().In(memory.get()), 0);
  return Engine::Unpack(packed, memory.get(), type, error);
}

const void* AnswerEnvelope::Payload() const {
  const Elements held = optionalPayload.Held(fields.front().In(memory.get()));
  return held.count ? held.first : nullptr;
}

AnyAnswerCallback::AnyAnswerCallback(std::function<void(const void*)> function) {
  using Function = decltype(function);
  held = std::make_shared<Function>(std::move(function));
  call = [](void* function, const void* answer) { (*static_cast<Function*>(function))(answer); };
}

void AnyAnswerCallback::Call(const void* answer) const {
  // The local copy keeps the function alive even if it replaces or destroys this callback while it
  // runs.
  if (const auto function = held) call(function.get(), answer);
}

void AnyAnswerCallback::Hold(void* function, Caller caller, void (*destroy)(void*)) {
  held.reset(function, destroy);
  call = caller;
}

}  // namespace Korvo
