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
/// Goods are the player's as soon as the cast is saved, and what counts products hears of them. What flies to the barn
/// afterwards is only a picture.
void giveGoods(int productId, int count, const AreaBase& producer);
/// The script, with the target's place on screen.
void postCastAt(int skill, AreaBase& target);
