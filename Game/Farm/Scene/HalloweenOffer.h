#pragma once

/// Asks in the popup queue whether the home farm shall have its festive ground. The farm scene takes the answer.
void offerHalloweenTheme(const char* textKey, int urgency);
