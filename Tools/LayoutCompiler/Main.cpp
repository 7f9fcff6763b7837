/*
 * Reads a whole source file, lets compilePanel or compileLayout turn it into bytes and writes
 * them; the exit code is 2 for wrong arguments, 1 for a failure and 0 otherwise.
 */
#include "Tools/LayoutCompiler/LayoutSource.h"

#include <fstream>
#include <iostream>
#include <sstream>
#include <string_view>

/// layout-compiler SOURCE OUTPUT: writes the ".ccbi" or ".ccb" file that a readable layout stands for.
int main(int count, char** arguments)
{
    if (count != 3)
    {
        std::cerr << "usage: layout-compiler SOURCE OUTPUT\n";
        return 2;
    }

    std::ifstream file(arguments[1], std::ios::binary);
    std::ostringstream source;
    source << file.rdbuf();
    // "shop.ccb.json" is a panel; "shop.ccbi.json" lacks this ending and is a layout.
    const bool isPanel = std::string_view(arguments[1]).ends_with(".ccb.json");
    std::string compiled;
    std::string problem;
    if (!file || !(isPanel ? compilePanel : compileLayout)(source.str(), compiled, problem))
    {
        std::cerr << arguments[1] << ": " << (file ? problem : "can't be read") << '\n';
        return 1;
    }

    std::ofstream output(arguments[2], std::ios::binary);
    // The flush belongs to the test, since buffered bytes may fail only then.
    if (!output.write(compiled.data(), static_cast<std::streamsize>(compiled.size())).flush())
    {
        std::cerr << arguments[2] << ": can't be written\n";
        return 1;
    }
    return 0;
}
