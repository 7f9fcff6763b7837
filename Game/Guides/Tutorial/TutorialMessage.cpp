/*
 * Builds and reads the dictionaries that travel over the tutorial channel. The readers accept only
 * strings in a dictionary, so a message of another type, or one without the key, gives an empty
 * text or 0 instead of an error.
 */
#include "Game/Guides/Tutorial/TutorialMessage.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/Event/QMBroadcast.h"

namespace
{
const engine::String* findText(engine::Object* message, const char* key)
{
    // dynamic_cast turns a null message into null too, so callers need no check of their own.
    const auto* const members = dynamic_cast<const engine::Dictionary*>(message);
    return members ? dynamic_cast<const engine::String*>(members->objectForKey(key)) : nullptr;
}
}

void TutorialMessage::send(const char* action)
{
    engine::Dictionary* const message = engine::Dictionary::create();
    message->setObject(engine::String::create(action), "action");
    QMBroadcast::Instance()->send(channel, message);
}

std::string TutorialMessage::getAction(const std::string& messageChannel, engine::Object* message)
{
    const engine::String* const action = messageChannel == channel ? findText(message, "action") : nullptr;
    return action ? action->text() : "";
}

float TutorialMessage::getNumber(engine::Object* message, const char* key)
{
    // Numbers travel as text: "12.5" is read as 12.5, while a value stored as another type counts
    // as missing.
    const engine::String* const number = findText(message, key);
    return number ? number->toFloat() : 0;
}
