# The stand-in's asset bundles. The packer names the files and folders that it has read, so a new drawing needs no new
# configuration, and a build without one does nothing.
set(packed ${CMAKE_BINARY_DIR}/bundles.done)
add_custom_command(OUTPUT ${packed} DEPFILE ${packed}.d COMMAND ${tools}/bundles.py --stamp ${packed}
                   DEPENDS ${tools}/bundles.py ${tools}/drawing.py ${tools}/rasteriser.py ${tools}/sample_tables.py)
add_custom_target(bundles ALL DEPENDS ${packed})
add_dependencies(bundles tables)
