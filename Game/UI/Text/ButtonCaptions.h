#pragma once

namespace engine
{
class Label;
class MenuItemSprite;
}

// Captions and pressed looks of buttons. Texts in the boxes of a layout are in Captions.h.

/// Puts a text, given by its key, on a button in place of the old one. It shrinks until it fits. Null for a null text.
engine::Label* menuItemAddFontAndSelected(const char* text, const char* font, int size, engine::MenuItemSprite* item,
                                          bool pressedLook, bool shrinksWhenPressed);
/// Gives a button its pressed look.
void menuItemSelected(engine::MenuItemSprite* item);
