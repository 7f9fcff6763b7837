# What runs in every frame, for every object of a farm, every value of a large document or every letter is fast code in
# releases. All else is small code: as fast where it counts, and the library is a quarter smaller.
if(CMAKE_BUILD_TYPE STREQUAL Release)
    file(GLOB fast CONFIGURE_DEPENDS
        Engine/Action/*.cpp Engine/Base/*.cpp Engine/Render/*.cpp Engine/Scene/*.cpp
        Engine/Files/Files.cpp Engine/Layout/AnimationManager.cpp Engine/Platform/Unicode.cpp
        Engine/Text/TextLayout.cpp Framework/DataBase*.cpp Framework/Serialize/*.cpp)
    list(FILTER fast EXCLUDE REGEX "Binding.cpp$")
    set(fast_game
        Game/Common/GlobalData.cpp Game/Farm/Map/AreaBaseManager.cpp Game/Farm/Map/GameMap.cpp
        Game/Farm/Map/GameMapAreas.cpp Game/Farm/Map/GameMapDrawing.cpp Game/Farm/Map/GameMapObjects.cpp
        Game/Farm/Map/GameMapQueries.cpp Game/Farm/Map/GetInitData_Map.cpp Game/Farm/Map/LayerPanZoom.cpp
        Game/Farm/Map/MapAreaBase.cpp Game/Farm/Map/MapAreaBaseOccupancy.cpp Game/Objects/AreaBase.cpp
        Game/Objects/AreaBaseDrawing.cpp Game/Objects/AreaBaseStatus.cpp
        Game/Session/WebService/Configuration/GetStoreDataItems.cpp)
    # The layers' precompiled headers are made for small code.
    set_source_files_properties(${fast} ${fast_game} PROPERTIES COMPILE_OPTIONS -O3 SKIP_PRECOMPILE_HEADERS ON)
    set_source_files_properties(${fast_game} PROPERTIES COMPILE_OPTIONS "-O3;-include;${game_precompiled}")
endif()
