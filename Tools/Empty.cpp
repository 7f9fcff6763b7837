// CMake wants a source of its own for a library that is made of other folders' objects.
