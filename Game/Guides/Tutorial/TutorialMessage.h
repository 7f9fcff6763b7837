#pragma once

#include <string>

namespace engine
{
class Object;
}

/// What happens to panels while a tutorial runs, as it goes over the broadcast channel of tutorials.
namespace TutorialMessage
{
inline constexpr const char* channel = "tutorial";

/// Nobody hears it unless a tutorial runs.
void send(const char* action);
/// What a message on the channel tells. Empty for another channel, and for what is no such message.
std::string getAction(const std::string& messageChannel, engine::Object* message);
/// A number that came with it, 0 for none.
float getNumber(engine::Object* message, const char* key);
}
