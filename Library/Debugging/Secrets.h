#pragma once

#include <string>

namespace Zentik
{
/// Puts "***" in the place of tokens and sessions, by their names in JSON, a form or MessagePack. For requests and
/// answers that go into the log.
void maskSecrets(std::string& text);
}
