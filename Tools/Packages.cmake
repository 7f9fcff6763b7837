# The distribution's packages that the layers stand on, as two targets.
find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)
find_package(GTest REQUIRED)
find_package(benchmark REQUIRED)
find_package(JNI REQUIRED COMPONENTS JVM)

pkg_check_modules(ENGINE REQUIRED IMPORTED_TARGET
    sdl2 SDL2_mixer SDL2_image glesv2 egl freetype2 harfbuzz raqm pugixml minizip zlib lua5.1 libpng)
pkg_check_modules(FRAMEWORK REQUIRED IMPORTED_TARGET
    libcurl openssl libcares libevent libevent_pthreads msgpack sqlite3)
pkg_check_modules(SERVER REQUIRED IMPORTED_TARGET libevent libevent_openssl libevent_pthreads openssl lua5.1 zlib)
pkg_check_modules(PICTURES REQUIRED IMPORTED_TARGET librsvg-2.0 cairo)
find_package(SQLiteCpp REQUIRED)
find_library(TOLUA tolua++5.1 REQUIRED)

add_library(engine-packages INTERFACE)
target_include_directories(engine-packages SYSTEM INTERFACE ${JNI_INCLUDE_DIRS})
target_link_libraries(engine-packages INTERFACE PkgConfig::ENGINE ${TOLUA} Threads::Threads ${CMAKE_DL_LIBS})

add_library(framework-packages INTERFACE)
target_link_libraries(framework-packages INTERFACE PkgConfig::FRAMEWORK SQLiteCpp agg_pic)
