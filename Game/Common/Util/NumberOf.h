#pragma once

namespace engine
{
class Object;
}

/// The whole number in a text or number object; 0 for null and for all others.
int numberOf(const engine::Object* value);
