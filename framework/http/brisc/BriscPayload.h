#pragma once
#include <functional>

#include "framework/http/brisc/BriscResContainer.h"

// Requests, answers and their callbacks without their classes. There are hundreds of calls, and each is named in many
// files: their road is compiled once and works on the records' tables. A std::function, std::optional or
// std::shared_ptr of a call's own records would cost the compiler more than all that stands here.
namespace Korvo {

// Points at the record of a request, for the time in which the call is made; std::nullopt for a call without one.
class RequestPayload {
 public:
  RequestPayload(std::nullopt_t) {}
  template <class T>
  RequestPayload(const T& record) : record(&record), type(&valueType<T>) {}

  Packed Pack() const;

 private:
  const void* record = nullptr;
  const ValueType* type = nullptr;
};

// What BriscResContainer<T> is, for a T that is known at run time only; in memory the two are alike.
class AnswerEnvelope {
 public:
  explicit AnswerEnvelope(const ValueType& payloadType);  // without errors, and with an empty payload
  AnswerEnvelope(const AnswerEnvelope&) = delete;

  // False when the bytes are no such envelope; the error then says where.
  bool Unpack(std::string_view packed, std::string& error);

  const BriscResContainer<>& Container() const { return *static_cast<const BriscResContainer<>*>(memory.get()); }
  const void* Payload() const;  // null when the answer has none

 private:
  ValueType optionalPayload;
  std::vector<Field> fields;
  RecordType type;
  std::shared_ptr<void> memory;  // last, as it needs the others to its end
};

// Copies share one function.
class AnyAnswerCallback {
 public:
  AnyAnswerCallback() = default;
  explicit AnyAnswerCallback(std::function<void(const void* answer)> function);

  explicit operator bool() const { return call != nullptr; }
  void Call(const void* answer) const;  // does nothing without a function

 protected:
  using Caller = void (*)(void* function, const void* answer);
  void Hold(void* function, Caller caller, void (*destroy)(void* function));

 private:
  std::shared_ptr<void> held;
  Caller call = nullptr;
};

// Takes whatever can be called with the answer's record, as a std::function does.
template <class TRes>
class AnswerCallback : public AnyAnswerCallback {
 public:
  AnswerCallback() = default;
  AnswerCallback(std::nullptr_t) {}
  template <class F>
    requires(!__is_same(F, AnswerCallback)) && requires(F& function, const TRes& answer) { function(answer); }
  AnswerCallback(F function) {
    if constexpr (requires { function.operator bool(); }) {
      if (!function) return;
    }
    Hold(new F(static_cast<F&&>(function)), &CallAs<F>, &DestroyAs<F>);
  }

  void operator()(const TRes& answer) const { Call(&answer); }

 private:
  template <class F>
  static void CallAs(void* function, const void* answer) {
    (*static_cast<F*>(function))(*static_cast<const TRes*>(answer));
  }
  template <class F>
  static void DestroyAs(void* function) {
    delete static_cast<F*>(function);
  }
};

}  // namespace Korvo
