#pragma once

#include <initializer_list>
#include <string>
#include <utility>

class AreaBase;

// What a cast tells others.

/// The server, with texts beside the skill's id.
void saveCast(int skill, std::initializer_list<std::pair<const char*, std::string>> parameters);
/// What counts casts, such as tasks.
void emitCast(int skill);
/// What counts products. The producer has made them at once.
void emitCollected(const std::string& productId, int count, const AreaBase& producer);
/// The script, with the target's place on screen.
void postCastAt(int skill, AreaBase& target);
