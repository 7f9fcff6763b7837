#pragma once

namespace Zentik
{
/// The text for a key in the player's language; the key itself when there is none.
const char* localized(const char* key);
}
