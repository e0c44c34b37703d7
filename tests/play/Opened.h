#pragma once

namespace Play {

// Notes beside the test program, once in each test, the screens and popups that it comes to see. ./test lists those
// that no walk has opened (tools/unopened.py).
void NoteWhatIsOpen();

}  // namespace Play
