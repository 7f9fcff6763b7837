#pragma once

/// Opens the shop where it sells what gets used up: "fertilizer", "kettle", "saw", "operations", "power" or "gasoline".
void showSupplies(const char* kind);
/// Opens the shop at an item, with an arrow that points at it.
void showInShop(int itemId);
